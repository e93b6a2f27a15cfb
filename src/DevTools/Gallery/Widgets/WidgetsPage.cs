/*
 * Shows a sample of many widgets on one page and feeds them with example data. Build provides the
 * services, lets the Add methods compose a template page, and copies it. Fill then works on the
 * copy alone, where it finds most widgets by the names given in the Add methods. Those names tie
 * the two halves together: renaming a widget in one place breaks the lookup in the other. Clicks,
 * countdowns and running animations are also connected there, after the copy is made.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Devices;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Core.Extensions;
using Tilewind.DevTools.Boards;
using Tilewind.Formats.Messages.Save;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Player.State;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Lists;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Rotation;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Video;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Behaviours;
using Tilewind.Ui.Widgets.Boosters;
using Tilewind.Ui.Widgets.Images;
using Tilewind.Ui.Widgets.Progress;
using Tilewind.Ui.Widgets.Settings;
using Tilewind.Ui.Widgets.Texts;

namespace Tilewind.DevTools.Gallery.Widgets;

/// <summary>The widgets that screens are made of, and those that no screen places yet.</summary>
internal static class WidgetsPage
{
    /// <summary>
    /// Name of the sheet of frames. With a 0 appended it names the frame by which Fill finds the
    /// atlas.
    /// </summary>
    private const string TurningCoin = "icon_regular_animated";
    /// <summary>
    /// One hour, two minutes and five seconds, so the countdown has hours, minutes and seconds to
    /// show.
    /// </summary>
    private const int SecondsLeft = 3725;

    private static readonly string[] s_items = ["life_inf", "linecrush_inf", "bomb_inf", "lightningstrike_inf", "regular"];
    private static readonly string[] s_gifts = ["tshirt", "mug", "portrait", "hat"];

    [GalleryPage("widgets")]
    public static void Build(GallerySheet sheet)
    {
        var inventory = new Inventory(new PBInventory());
        inventory.AddBooster(InventoryBoosters.LineCrushBooster, 3);
        inventory.AddBooster(InventoryBoosters.BombBooster, 1);
        inventory.EquipAutoBooster(InventoryBoosters.BombBooster);
        IContext context = WidgetServices.Provide(
            sheet.Config,
            StandIn.For<IPlayerManager>(inventory),
            StandIn.For<IBoosterManager>(),
            StandIn.For<ILockManager>(),
            AddOrientationTracker());

        var ui = new UiBuilder();
        SceneObject page = ui.Root("Widgets");
        ui.Image(page, "Ground", null).Color = Tint.Parse("FFF0D6");
        AddRewards(ui, page);
        AddPlayers(ui, page);
        AddTextEffects(ui, page);
        AddPictureEffects(ui, page);
        AddControls(ui, page);
        // Data and handlers go to the active copy, since the page built above serves only as its
        // template.
        Fill(Templates.Copy(page, sheet.Root.Transform, active: true), sheet, context);
    }

    /// <summary>A tracker that lets every screen rotate, although the window is upright.</summary>
    private static OrientationTracker AddOrientationTracker()
    {
        // Both fields are set before Init is called.
        var tracker = new SceneObject("Orientation").Add<OrientationTracker>();
        (tracker._forceDebugEnable, tracker._screens) = (true, [ScreenType.None]);
        tracker.Init(StandIn.For<IScreensManager>());
        return tracker;
    }

    private static void AddRewards(UiBuilder ui, SceneObject page)
    {
        ui.Rewards(page, "Items", new(480, 300), new(-270, 780), iconSize: 100, twoRows: true, plusSigns: true);
        ui.Rewards(page, "Gifts", new(500, 150), new(260, 860), iconSize: 96);
        ui.Currency<UICurrencyAnimatedComponent>(page, "Doubled", 80, new(120, 710))._multiplier = 2;
        ui.Currency<UICurrencyComponentWithSignedValue>(page, "Signed", 80, new(330, 710));
        ui.TurningIcon(page, "Turning", 88, new(480, 710));
        ui.CountBar(page, "Count", 440, new(-280, 570), fillsUp: true);
        ui.Countdown(page, "Countdown", 260, new(110, 570));
        ui.Discount(page, "Discount", at: new(390, 570));
    }

    private static void AddPlayers(UiBuilder ui, SceneObject page)
    {
        // The three places lie 150 apart, at -440, -290 and -140, with each crown 80 above its
        // avatar. They share their names, so Fill collects them by type.
        for (int i = 0; i < 3; i++)
        {
            ui.PlayerAvatar(page, "Player", 112, new(-440 + (i * 150), 400), hasFlag: true);
            ui.RankCrown(page, "Crown", 64, new(-440 + (i * 150), 480));
        }

        ui.BoosterList(page, "Boosters", new(230, 420));
    }

    private static void AddTextEffects(UiBuilder ui, SceneObject page)
    {
        foreach (AnimationMode mode in Enum.GetValues<AnimationMode>())
        {
            // Four modes to a row: value 5 falls in column 1 of row 1, at (-130, 180). The places
            // rest on the numeric enum values, so a gap in those would leave a gap on the page.
            var place = new Vector2(-390 + ((int)mode % 4 * 260), 260 - ((int)mode / 4 * 80));
            // The mode's name serves as both object name and text, and Fill later looks up "Warp"
            // by it.
            UiText text = ui.Value(page, $"{mode}", $"{mode}", TextStyle.Amount with { Size = 48 }, new(240, 70), place);
            text.SceneObject.Add<TextVertexAttributeModifier>(effect =>
            {
                (effect.MTextComponent, effect.MeshAnimationMode) = (text, mode);
                (effect.CurveScale, effect.ScaleMultiplier) = (6, 0.15f);
            });
        }

        UiText line = ui.Value(page, "Subtitle", "", TextStyle.Tip, new(900, 60), new(0, 90));
        // The text, its localised companion and the animator all sit on the object that carries
        // the controller.
        line.SceneObject.Add<SubtitleController>(subtitles =>
        {
            subtitles._subtitles = [new("BOOSTER_SHOVEL_NAME", 0, 1.5f), new("BOOSTER_SHOVEL_DESCRIPTION", 2, 3)];
            (subtitles._text, subtitles._localizedText) = (line, line.SceneObject.Add<LocalizedTextPro>());
            subtitles._subtitleAnimator = line.SceneObject.Add<Animator>();
        });
    }

    private static void AddPictureEffects(UiBuilder ui, SceneObject page)
    {
        SceneObject ring = ui.Object(page, "Ring", new(260), new(-370, -110));
        // The icons get no positions of their own. The layout spreads them around the ring.
        ring.Add<CircularLayout>(static layout => (layout.radius, layout.MaxAngle) = (100, 360));
        // The first component of the adjustment rises in sevenths from 0 to 6/7, so no two icons
        // get the same value.
        for (int i = 0; i < 7; i++)
            ui.Icon(ring, "Life", "life", 72).SceneObject.Add<HSVImage>().HSVAAdjust = new Vector4(i / 7f, 0, 0, 0);

        ui.Icon(page, "Sheared", "gift", 110, new(-120, -40)).SceneObject.Add<UIShearEffect>().shear = 0.4f;
        ui.Icon(page, "Spinning", "star", 110, new(-120, -170)).SceneObject.Add<Rotate>();

        SceneObject screen = ui.Recess(page, "Rotator", new(200, 260), new(110, -110)).SceneObject;
        screen.Add<OrientationRotator>();
        ui.Icon(screen, "Guide", "guide", 170);
        // The button does nothing until Fill attaches its handler.
        ui.Button(page, "Turn", "", new(240, 100), new(380, -110), ButtonKind.Secondary).Label!.Text = "Turn";
    }

    private static void AddControls(UiBuilder ui, SceneObject page)
    {
        ui.Stepper(page, "Stepper", 440, new(0, -340), step: 5);
        ui.VideoItem(page, "Inline", new(480, 300), new(-260, -580));
        ui.VideoItem(page, "Thumbnail", new(480, 300), new(260, -580), isThumbnail: true);
        ui.UserIdAndVersion(page, "Version", 900, new(0, -830));
        // The button on the same object lets FillVideos hide the video with a click.
        ui.WebVideo(page, "WebVideo", new(1000, 560), new(0, 200)).SceneObject.Add<UiButton>();
    }

    private static void Fill(SceneObject page, GallerySheet sheet, IContext context)
    {
        // Finds a widget on the page by its object name. Both lookups are taken to succeed, so a
        // wrong name or type fails in Fill as soon as the missing part is used.
        T Part<T>(string name)
            where T : class => page.Transform.Find(name)!.SceneObject.Get<T>()!;

        Part<UIRewardComponent>("Items").SetupReward(s_items.ToDictionary(static uid => uid, static _ => 90));
        Part<UIRewardComponent>("Gifts").SetupReward(s_gifts.ToDictionary(static uid => uid, static _ => 1));
        Part<UICurrencyBaseComponent>("Doubled").Setup(sheet.Find("coin"), 240);
        Part<UICurrencyBaseComponent>("Signed").Setup(sheet.Find("star"), 12);
        // The frames have to be set before the rotation on the next line starts.
        Part<GenericRewardItem>("Turning").Setup([.. sheet.Content.FindAtlasOf(TurningCoin + 0)!.FindSheet(TurningCoin)]);
        Part<GenericRewardItem>("Turning").StartRotationAnimation();
        Part<UIProgressBarComponent>("Count").SetupProgressBar(7, 10);
        // The time left is worked out anew at each call, so it falls as the frame time grows: at 5
        // seconds it is 3720.
        Part<ClockCountdownText>("Countdown").Init(context.Resolve<ILocalizationManager>(), () => SecondsLeft - FrameTime.Now);
        Part<DiscountBadge>("Discount").SetDiscount("25", title: null, animate: true);
        Part<SubtitleController>("Subtitle").StartSubtitles();
        // Replaces the curve scale of 6 that AddTextEffects gave to all modes.
        Part<TextVertexAttributeModifier>("Warp").CurveScale = 20;
        // A portrait orientation turns to landscape left, and anything else turns back to
        // portrait, so repeated clicks alternate.
        Part<UiButton>("Turn").Clicked.Add(static () =>
            Device.Orientation = Device.Orientation.IsPortrait() ? DeviceOrientation.LandscapeLeft : DeviceOrientation.Portrait);

        // The numbers start at 1, so the first avatar found gets the second country of the list,
        // FR.
        foreach ((int index, AsyncAvatar avatar) in page.GetAllInChildren<AsyncAvatar>().Index())
            avatar.Setup(SandboxListItem.AvatarOf(index + 1));

        // Ranks also start at 1 and follow the order in which the crowns are found.
        foreach ((int index, CrownUIController crown) in page.GetAllInChildren<CrownUIController>().Index())
            crown.Setup(index + 1);

        FillBoosters(Part<BoostsListPanel>("Boosters"), sheet.Config, context);
        FillStepper(Part<SettingsSwitcherWidget>("Stepper"));
        FillVideos(Part<VideoItemWidget>("Inline"), Part<VideoItemWidget>("Thumbnail"), Part<WebViewController>("WebVideo"));
    }

    private static void FillBoosters(BoostsListPanel panel, IConfig config, IContext context)
    {
        panel.Init(context);
        // Takes the first level that has startup boosts, so that the panel has something to list.
        // A level whose boosts are null fails the comparison and is passed over, and a config with
        // no such level throws.
        panel.SetLevel(config.Get<ProgressionLevelConfig>()!.Values.First(static level => level.TrueStartupBoosts()?.Count > 0));
        panel.RefreshPanel();
    }

    private static void FillStepper(SettingsSwitcherWidget stepper)
    {
        // The first text is set by hand. Later ones come from the handler, which writes the new
        // value after each switch.
        stepper.Setup(0, 50);
        stepper.SetText("0");
        stepper.OnSwitched += value => stepper.SetText($"{value}");
    }

    /// <summary>
    /// Playing the thumbnail opens its clip in the full-size view, and a click on that view hides
    /// it again. The inline item gets no such handler.
    /// </summary>
    private static void FillVideos(VideoItemWidget inline, VideoItemWidget thumbnail, WebViewController fullSize)
    {
        inline.Setup("BOOSTER_SHOVEL_NAME", "clip:HenTile/Idle", thumbnail: null, viewPort: null);
        thumbnail.Setup("BOOSTER_SHOVEL_NAME", "clip:LevelPilot", thumbnail: null, viewPort: null);
        thumbnail.OnVideoPlayed += item => fullSize.Show(item.URL);
        fullSize.SceneObject.Get<UiButton>()!.Clicked.Add(fullSize.Hide);
    }
}
