/*
 * Builds the out-of-lives modal in code and hands its parts to the authored fields of
 * NoMoreLivesViewPresenter. Build makes the panel and a column in it, then adds from top to bottom
 * the lives, the refill, the video and the team's offer, with the banners outside the column.
 * Texts that depend on the player or the price are left empty here and are filled when the
 * presenter is set up.
 */
using System.Numerics;
using Tilewind.Meta.Promotions.Banners;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;

namespace Tilewind.Levels.Starting;

[Template("OutOfLivesModal")]
internal static class OutOfLivesTemplate
{
    private static readonly Vector2 s_panel = new(900, 920);
    private static readonly Vector2 s_button = new(640, 130);

    public static SceneObject Build(UiBuilder ui) =>
        ui.Modal<NoMoreLivesViewPresenter>("NO_MORE_LIVES_TITLE", s_panel, (view, panel) =>
        {
            // The modal has to come with a child named Ribbon, as the result of Find is used
            // without a check.
            view._popupStagePaletteApplier = ui.DressByStage(panel, panel.Transform.Find("Ribbon")!.SceneObject);
            view._title = LookModals.TitleOf(panel).SceneObject.Get<UiText>()!;
            view._mainPanelRoot = (UiRect)panel.Transform;
            view._anchoredOffsetDefault = new Vector2(0, -22);

            // Alone, the refill would stand where the start modal has its play button.
            view._anchoredOffsetCenter = new Vector2(0, 110);
            // The order of the calls below is the order of the offers in the column.
            SceneObject ways = ui.FittedColumn(panel, 780, spacing: 20, margin: 196, drop: 18);
            AddLives(ui, view, ways);
            AddRefill(ui, view, ways);
            view._adButton = AddWay(ui, ways, "Video", "NO_MORE_LIVES_FREE", "video");
            // The holder is the button itself, so switching it off removes the whole offer. The
            // presenter's holders for a missing ad are left empty, so nothing takes its place.
            view._adEnabledHolders = [view._adButton.SceneObject];
            view._getGiftsButton = AddWay(ui, ways, "Team", "NO_MORE_LIVES_ASK_TEAM", "team");
            view._getGiftsHolders = [view._getGiftsButton.SceneObject];
            view._bannerContainer = ui.Banners(panel, BannerPlacement.OutOfLives, new(0, -176));

            // The panel is as high as its content, so the banners hang from its foot.
            var banners = (UiRect)view._bannerContainer.Transform;
            banners.AnchorMin = banners.AnchorMax = new Vector2(0.5f, 0);
        });

    /// <summary>
    /// Builds both states, with and without lives, one after the other in the column. The presenter
    /// then enables one of them and disables the other.
    /// </summary>
    private static void AddLives(UiBuilder ui, NoMoreLivesViewPresenter view, SceneObject content)
    {
        view._noLivesHolder = [AddState(ui, content, "NoLives", "NO_MORE_LIVES_MESSAGE", DrawStyle.Grey)];
        view._hasLivesHolder = [AddState(ui, content, "HasLives", "NO_MORE_LIVES_HAS_LIVES", DrawStyle.Normal)];
        // Inactive children are searched too, so the text is found whether or not this state is
        // enabled at the time.
        view._hasLivesText = view._hasLivesHolder[0].GetInChildren<LocalizedTextPro>(includeInactive: true)!;
    }

    /// <summary>
    /// Adds a heart in a recess with a line of text below. Positions count from the centre of the
    /// 360 high state: the recess reaches from -48 to 180, which is the top edge, and the text from
    /// -173 to -63, which leaves 15 between them.
    /// </summary>
    private static SceneObject AddState(UiBuilder ui, SceneObject content, string name, string textId, DrawStyle heart)
    {
        var size = new Vector2(780, 360);
        SceneObject state = ui.Object(content, name, size);
        state.KeepSize(size.X, size.Y);
        ui.LitRecess(state, "Recess", new(780, 228), new(0, 66));
        ui.Icon(state, "Heart", "life", 180, new(0, 64)).Style = heart;
        ui.Paragraph(state, "Text", textId, TextStyle.Lead, new(740, 110), new(0, -118));
        return state;
    }

    /// <summary>Adds the refill offer with its number of lives and its price.</summary>
    private static void AddRefill(UiBuilder ui, NoMoreLivesViewPresenter view, SceneObject ways)
    {
        // The button gets no text of its own, because its face is put together from the icons and
        // values below.
        LookButton refill = ui.Button(ways, "Refill", "", s_button);
        refill.SceneObject.KeepSize(s_button.X, s_button.Y);
        view._buyButton = refill;
        // The presenter blocks this group for a moment after the modal opens, which holds back the
        // refill without affecting the other ways.
        view._buyGroup = refill.SceneObject.Add<UiGroup>();
        SceneObject face = refill.SceneObject;
        TextStyle style = TextStyle.Green with { Size = 60 };
        ui.Icon(face, "Heart", "life", 92, new(-171, 6));
        view._livesToFillText = ui.Value(face, "Lives", "", style, new(130, 100), new(-48, 6), TextAlignment.MiddleLeft);
        SceneObject price = ui.Object(face, "Price", new(280, 100), new(136, 6));
        UiImage coin = ui.Icon(price, "Icon", "coin", 84, new(-88, 0));
        // The normal and the missing amount share one room and place, so either can stand in for
        // the other without moving the price. Only the colour of their styles differs.
        var room = new Vector2(180, 100);
        var place = new Vector2(57, 0);
        TextStyle shortStyle = TextStyle.Red with { Size = 60 };
        UiText amount = ui.Value(price, "Amount", "", style, room, place, TextAlignment.MiddleLeft);
        UiText missing = ui.Value(price, "Missing", "", shortStyle, room, place, TextAlignment.MiddleLeft);
        view._priceComponent = price.Add<UICurrencyInsufficientComponent>(component =>
        {
            component._icon = coin;
            component._number = amount;
            component._insufficientNumber = missing;
        });
    }

    /// <summary>
    /// Adds a secondary button in the size of the refill, so that all ways line up in the column.
    /// </summary>
    private static LookButton AddWay(UiBuilder ui, SceneObject ways, string name, string textId, string icon)
    {
        LookButton way = ui.Button(ways, name, textId, s_button, kind: ButtonKind.Secondary, icon: icon);
        way.SceneObject.KeepSize(s_button.X, s_button.Y);
        return way;
    }
}
