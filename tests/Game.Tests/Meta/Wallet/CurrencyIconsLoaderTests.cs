using Engine.Drawing;
using Engine.Values;
using Engine.Testing;
using Tilewind.Meta.Wallet;
using Tilewind.Tests.Content;

namespace Tilewind.Tests.Meta.Wallet;

public class CurrencyIconsLoaderTests
{
    [Theory]
    [InlineData("icon_life icon_life_animated", "icon_life_animated", 0)]
    [InlineData("icon_life", "icon_life", 0)]
    [InlineData("", "", 0)]
    [InlineData("icon_life broken", "icon_life", 1)]
    public void A_moving_icon_falls_back_to_the_still_one(string present, string expected, int errors)
    {
        using var stage = new TestStage();
        var assets = new FakeAssets();
        foreach (string name in present.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (name == "broken")
                assets["icon_life_animated"] = Task.FromException<object>(new IOException("broken"));
            else
                assets[name] = new Sprite(name, new PicturePage(name, 1, 1, static () => Stream.Null), new Rect(0, 0, 1, 1));
        }

        Task<Sprite[]> frames = new CurrencyIconsLoader(assets).LoadAndGetCurrencySpriteSheetSpritesAsync("life", logError: true);
        Assert.True(stage.StepUntil(() => frames.IsCompleted));
        Assert.Equal(expected, string.Join(' ', frames.GetAwaiter().GetResult().Select(static sprite => sprite.Name)));
        Assert.Equal(errors, stage.Errors.Count);
    }
}
