/*
 * Checks what widgets show and play, on pages of the gallery and inside a started game. The
 * gallery tests open the content folder, start a stage and set BuiltInContent.Folder before they
 * show a page, which takes its pictures from there. The other tests get a modal factory or picture
 * loaders from a Journey and let it run until the result is there. AssertOwnData compares the rows
 * of a list with the data they stand for.
 */
using System.Numerics;
using Engine.Content;
using Engine.Drawing;
using Engine.Sound;
using Engine.Testing;
using Engine.Ui;
using FBConfig;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Content.Resources;
using Tilewind.DevTools.Gallery;
using Tilewind.DevTools.Gallery.Widgets;
using Tilewind.DevTools.Journeys;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Ui.Lists;
using Tilewind.Ui.Modals;

namespace Tilewind.Desktop.Tests.Journeys;

public class WidgetJourneys
{
    [Fact]
    public void Every_row_of_a_long_list_shows_its_own_data_after_a_drag_and_the_wheel()
    {
        using var content = ContentFolder.Open();
        using var stage = new TestStage();
        BuiltInContent.Folder = content;
        Assert.True(GalleryScene.TryShow("lists", content));
        stage.Step(2);
        LoopScroll list = Sight.Find<LoopScroll>()!;
        var pin = list.SceneObject.Get<LoopScrollSnappedItemVisibilitySwitcher>()!;

        // Drags until the last row is in range. The limit of 100 lets a list that does not move
        // fail at the assertion below instead of looping for ever.
        for (int drags = 0; drags < 100 && !list.IsInVisibleRange(ListsPage.RowCount - 1); drags++)
            stage.Drag(list, new Vector2(0, 600), frames: 8);

        stage.Run(5);
        Assert.True(list.IsInVisibleRange(ListsPage.RowCount - 1));
        // The pair is top, then bottom. At the end of the list the top copy of the pinned row
        // shows, and back at the start the bottom one does.
        Assert.Equal((true, false), (pin.TopSnappedItemInstance!.ActiveSelf, pin.BottomSnappedItemInstance!.ActiveSelf));
        AssertOwnData(list);

        for (int notches = 0; notches < ListsPage.RowCount && !list.IsInVisibleRange(0); notches++)
            stage.Wheel(list, 1);

        stage.Run(10);
        Assert.True(list.IsInVisibleRange(0));
        Assert.Equal((false, true), (pin.TopSnappedItemInstance.ActiveSelf, pin.BottomSnappedItemInstance.ActiveSelf));
        AssertOwnData(list);
        Assert.Empty(stage.Errors);
    }

    [Theory]
    [InlineData("widgets")]
    [InlineData("lists-converted")]
    public void A_page_of_widgets_runs_without_errors_or_missing_pictures(string page)
    {
        using var content = ContentFolder.Open();
        using var stage = new TestStage();
        BuiltInContent.Folder = content;
        Assert.True(GalleryScene.TryShow(page, content));
        stage.Run(3);

        Assert.Empty(stage.Errors);
        Assert.Empty(Sight.MissingPictures().Select(static image => Sight.PathOf(image.Transform)));
    }

    [Fact]
    public void A_button_whose_handler_plays_the_tap_too_sounds_once()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 11 });
        journey.Resolve<GenericModalFactory>().ShowWithOkButton("Title", "Message", callback: null, autocloseOnOk: true);
        journey.WaitForModal(ModalsType.GenericModal);
        // The recorder goes in after the modal has opened, so sounds of the opening are not among
        // its voices and the single tap sound belongs to the button.
        var device = new RecordingSoundDevice();
        SoundOutput.Device = device;
        journey.Tap("OkButton");
        journey.Run(1);

        Assert.Single(device.Voices, static voice => voice.Name == "GenericButtonTap");
    }

    [Fact]
    public async Task Every_booster_and_endless_item_has_an_icon_and_every_country_a_flag()
    {
        using var journey = new Journey();
        var icons = journey.Resolve<CurrencyIconsLoader>();
        var flags = new FlagsLoader(journey.Resolve<IAssetsManager>());
        string[] uids =
            [.. journey.Resolve<IConfig>().Get<BoosterConfig>()!.Keys, InventoryItems.InfLife, InventoryItems.InfBolt];
        // The second country name is made up and still has to give a picture. The tasks are
        // started here and awaited after the journey has run, since loading may need its frames to
        // finish.
        Task<Sprite?[]> loading = Task.WhenAll(
        [
            .. uids.Select(uid => icons.LoadAndGetCurrencySpriteAsync(uid, logError: true)),
            flags.GetSmallFlagByCountryNameAsync("Japan"),
            flags.GetSmallFlagByCountryNameAsync("Zzyzx"),
        ]);
        Task<Sprite[]> coin = icons.LoadAndGetCurrencySpriteSheetSpritesAsync("regular", logError: true);
        journey.WaitUntil(() => loading.IsCompleted && coin.IsCompleted, "the pictures are loaded");

        Assert.All(await loading, Assert.NotNull);
        Assert.Equal(8, (await coin).Length);
    }

    private static void AssertOwnData(LoopScroll list)
    {
        // Rows can be used again for other entries while the list scrolls, so text, flag and face
        // are all compared with the entry at the row's present index.
        foreach (var row in list.content.SceneObject.GetAllInChildren<SandboxListItem>())
        {
            AvatarInfo own = SandboxListItem.AvatarOf(row.listIndex);
            Sprite face = row._avatar!._avatarImage!.Image.Sprite!;
            Assert.Equal(list.contentModel[row.listIndex].model, row.SceneObject.GetInChildren<UiText>()!.Text);
            // The country "Japan" would give "small_japan". The invariant form keeps the name the
            // same under every system language.
            Assert.Equal("small_" + own.Country!.ToLowerInvariant(), row._avatar._flagImage!.Sprite!.Name);
            Assert.Equal(own.AvatarUrl, face.Name);
        }
    }
}
