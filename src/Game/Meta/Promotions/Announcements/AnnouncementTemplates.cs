/*
 * Assembles the announcement modals in code, one builder for each template name. Build runs the
 * builder of a name, which collects texts, picture and reward through Describe and hands them to
 * Announce with a view type, a button text, colours and side pictures. Announce lays out the
 * common parts and stores them in the view's fields. An optional finish step then moves, hides or
 * replaces parts for a single modal.
 */
using Tilewind.Meta.Promotions.Views;
using Tilewind.Services.Analytics;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Promotions.Announcements;

/// <summary>The modals of the announcements.</summary>
[TemplateFamily]
internal static class AnnouncementTemplates
{
    /// <summary>
    /// Shared by the showcase, the caption and the episode's photograph, so that their edges line
    /// up.
    /// </summary>
    private const float Width = PromotionLook.ContentWidth;
    private const string Collect = "GENERIC_COLLECT";
    private const string Visit = "PROMO_VISIT";

    /// <summary>
    /// The last text given to Describe is the reward, as name=amount pairs with commas between
    /// them: "regular=100,cardpack=1" holds 100 of regular and 1 of cardpack.
    /// </summary>
    private static readonly Dictionary<string, Func<UiBuilder, SceneObject>> s_builders = new()
    {
        ["promo_news_modal"] = static ui => Announce<AnnouncementPromotionView>(
            ui,
            Describe("news", "PROMO_NEWS_TITLE", "PROMO_NEWS_DESC", "icon_cardpack", "regular=100,cardpack=1"),
            Collect,
            PromotionColors.Berry,
            [new("photo", 200, new(-262, -40), 12), new("cards", 200, new(262, -40), -8)]),
        ["promo_episode_modal"] = Episode,
        ["promo_other_game_modal"] = static ui => Announce<CrossPromotionAnnouncementView>(
            ui,
            Describe("other_game", "PROMO_OTHER_GAME_TITLE", "PROMO_OTHER_GAME_DESC", "balloon", "regular=100"),
            Visit,
            PromotionColors.Sunset,
            [new("guide-win", 270, new(-250, -100)), new("horn", 210, new(254, -70))]),
        ["promo_community_modal"] = static ui => Announce<JoinCommunityAnnouncementView>(
            ui,
            Describe("community", "PROMO_COMMUNITY_TITLE", "PROMO_COMMUNITY_DESC", "chat", "regular=100"),
            Visit,
            PromotionColors.Sea,
            [new("guide", 300, new(-210, -76)), new("mate", 290, new(210, -84))],
            static (view, _) => (view._image.Rect.SizeDelta, view._image.Rect.AnchoredPosition) = (new(200), new(-40, 140))),
        ["promo_sweepstakes_modal"] = Sweepstakes,
        ["promo_store_modal"] = StoreTip,
        ["promo_update_modal"] = static ui => Announce<SoftUpdateAnnouncementView>(
            ui,
            Describe("update", "PROMO_UPDATE_TITLE", "PROMO_UPDATE_DESC", "pinwheel", "regular=100"),
            Visit,
            PromotionColors.Sea,
            [new("guide-win", 240, new(-260, -112)), new("mate", 206, new(266, -134))]),
    };

    public static IEnumerable<string> Names => s_builders.Keys;

    /// <summary>
    /// Throws KeyNotFoundException for a name that is not in Names.
    /// </summary>
    public static SceneObject Build(UiBuilder ui, string name) => s_builders[name](ui);

    /// <summary>
    /// The title and the caption are text ids, which the view resolves through SetTextId in its
    /// setup.
    /// </summary>
    private static AnnouncementPromotionConfig Describe(
        string uid, string titleId, string textId, string picture, string reward) =>
        new() { Uid = uid, Title = titleId, ImageText = textId, Image = LookPictures.Find(picture), Reward = reward };

    /// <summary>
    /// TView decides what the button does, while the layout stays the same. The config's uid also
    /// becomes the view's interaction parameter, so one value identifies the modal in both places.
    /// </summary>
    private static SceneObject Announce<TView>(
        UiBuilder ui,
        AnnouncementPromotionConfig config,
        string buttonTextId,
        ColorGradient colors,
        StagePicture[] company,
        Action<TView, SceneObject>? finish = null)
        where TView : AnnouncementPromotionView, new() =>
        ui.PromotionPanel<TView>(config.Title, 1280, (view, panel) =>
        {
            (view._config, view._promotionInteractionParameter, view._canBeClosed) = (config, config.Uid, false);
            // The panel was already given the title's text id, so the title is fetched here and
            // not built again.
            view._titleText = LookModals.TitleOf(panel);
            SceneObject stage = ui.Showcase(panel, new(Width, 520), new(0, 275), colors);
            foreach (StagePicture picture in company)
                ui.Icon(stage, picture.Name, picture.Name, picture.Size, picture.At).Transform.LocalAngle = picture.Angle;

            // The picture named here lasts only until setup, when SetupByConfig puts the config's
            // Image in its place. Size and position stay as built, which is why some finish steps
            // change them.
            view._image = ui.Icon(stage, "Image", "pinwheel", 320, new(0, 10));
            view._imageText =
                ui.Paragraph(panel, "Text", config.ImageText, TextStyle.Lead, new(Width, 170), new(0, -85)).Localized();
            view._rewardView = ui.PromotionReward(panel, -270, useGiftBox: false);
            view._rewardButton = ui.MainButton(panel, "RewardButton", buttonTextId, at: new(0, -470));
            // Must stay last: the finish steps read _image, _rewardView and _rewardButton, which
            // are set above.
            finish?.Invoke(view, panel);
        });

    /// <summary>The scene's photograph fills the showcase.</summary>
    private static SceneObject Episode(UiBuilder ui) => Announce<EpisodeAnnouncementPromotionView>(
        ui,
        Describe("episode_aurora", "AURORA_NAME", "PROMO_EPISODE_DESC", "aurora_snapshot", "regular=100,life_inf=30"),
        Collect,
        PromotionColors.Sea,
        company: [],
        static (view, _) => (view._image.Rect.SizeDelta, view._image.Rect.AnchoredPosition) = (new(Width, 956), new(0, 0)));

    /// <summary>
    /// Builds a tip without a reward. One button leads to the store, and the other reports that the player declined.
    /// </summary>
    private static SceneObject StoreTip(UiBuilder ui) => Announce<AnnouncementPromotionView>(
        ui,
        Describe("store", "PROMO_STORE_TITLE", "PROMO_STORE_DESC", "chest", reward: ""),
        "PROMO_SALE_BUTTON",
        PromotionColors.Brass,
        [
            new("coin-heap-4", 250, new(-252, -96)),
            new("booster-plane", 180, new(-236, 116)),
            new("booster-wind", 170, new(244, 112)),
            new("booster-shovel", 190, new(256, -90)),
        ],
        (view, panel) =>
        {
            // Kept in a local because the field is cleared below, while the button itself stays in
            // use.
            UiButton visit = view._rewardButton!;
            // The reward is hidden while the field still leads to it. Clearing both fields then
            // keeps the view from filling a reward and from attaching RewardButtonHandler to this
            // button, whose tap belongs to the action added below.
            view._rewardView!.SceneObject.SetActive(false);
            (view._rewardButton, view._rewardView) = (null, null);
            ((UiRect)visit.Transform).AnchoredPosition = new(0, -300);
            visit.SceneObject.Add<PromotionActionButton>(
                button => (button._button, button._actions) = (visit, [new PromotionAction("open_store")]));

            // The store button moved from -470 to -300 to make room for this one at -480.
            UiButton decline = ui.Button(panel, "DeclineButton", "PROMO_NOT_NOW", at: new(0, -480), kind: ButtonKind.Secondary);
            decline.SceneObject.Add<PromotionGenericButton>(button =>
            {
                (button._button, button._closeOnInteraction, button._callAnalytics) = (decline, true, true);
                // Announce has set _config before this step runs, so the family here is "store".
                button._eventParameters =
                [
                    (GenericTaxonomyProperties.Category, "promotion"),
                    (GenericTaxonomyProperties.Family, view._config.Uid),
                    (GenericTaxonomyProperties.Item, "decline"),
                ];
            });
        });

    private static SceneObject Sweepstakes(UiBuilder ui) => Announce<SweepstakesJoinCommunityAnnouncementView>(
        ui,
        Describe("sweepstakes_community", "PROMO_COMMUNITY_TITLE", "PROMO_SWEEPSTAKES_DESC", "gift", "regular=50"),
        Visit,
        PromotionColors.Sunset,
        [new("ticket", 230, new(-262, 0), 14), new("mate", 236, new(256, -106))],
        (view, panel) =>
        {
            // The amount appears as plain text instead, so the usual reward is hidden and its
            // field cleared; SetupByConfig skips a null reward view.
            view._rewardView!.SceneObject.SetActive(false);
            view._rewardView = null;
            // Starts empty, because the view writes the amount in OnSetup: "+50" if PayOnce keeps
            // the reward above. For a reward without entries the view hides the text's parent, so
            // the text needs a holder of its own.
            view._rewardText = ui.Reward(panel, "Amount", "coin", "", 124, new(0, -270));
        });
}
