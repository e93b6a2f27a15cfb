using Engine.Content;
using Engine.Drawing;
using Engine.Scene;
using Engine.Sound;
using Tilewind.Content;
using Tilewind.Content.Assets;

namespace Tilewind.ContentBuilder.Tests;

public class AssetTests
{
    [Fact]
    public void Everything_in_the_packaged_bundles_is_found_by_its_name()
    {
        using var content = ContentFolder.Open();
        using var game = new AssetsStage(content);
        string picture = content.Bundles.SelectMany(bundle => bundle.Atlases.Values).First().Pictures.Keys.First();
        string sound = content.Bundles.SelectMany(bundle => bundle.Paths)
            .First(path => path.StartsWith(ContentPaths.Sounds, StringComparison.Ordinal));
        string level = content.Bundles.SelectMany(bundle => bundle.Paths)
            .First(path => path.StartsWith(ContentPaths.Levels, StringComparison.Ordinal));

        Assert.Equal(picture, game.Load<Sprite>(picture.ToUpperInvariant())?.Name);
        Assert.NotNull(game.Load<Atlas>("interface")?.Pages);
        Assert.NotNull(game.Load<SoundClip>(ContentPaths.AssetName(sound)!));
        Assert.NotEmpty(game.Load<TextAsset>("Levels/" + level[ContentPaths.Levels.Length..])!.Bytes);
        string template = content.Bundles.SelectMany(bundle => bundle.TemplateNames).First(name => Engine.Templating.Templates.Get(name) != null);
        Assert.Equal(template, game.Load<SceneObject>(template)?.Name);
        Assert.Empty(game.Stage.Errors);

        Assert.Null(game.Load<Sprite>("nothing"));
        Assert.NotEmpty(game.Stage.Errors);
    }
}
