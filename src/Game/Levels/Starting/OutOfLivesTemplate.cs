using System.Numerics;
using Tilewind.Meta.Store;
using Tilewind.Ui.Currencies;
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
            view._popupStagePaletteApplier = ui.DressByStage(panel, panel.Transform.Find("Ribbon")!.SceneObject);
            view._title = LookModals.TitleOf(panel).SceneObject.Get<UiText>()!;
            view._mainPanelRoot = (UiRect)panel.Transform;
            view._anchoredOffsetDefault = new Vector2(0, -22);
            view._anchoredOffsetCenter = view._anchoredOffsetDefault;
            AddLives(ui, view, panel);
            SceneObject ways = ui.Object(panel, "Ways", new(s_button.X, 450), new(0, -218));
            ways.Add<UiColumn>(column => (column.Spacing, column.Alignment) = (20, Alignment.MiddleCenter));
            AddRefill(ui, view, ways);
            view._adButton = AddWay(ui, ways, "Video", "NO_MORE_LIVES_FREE", "video");
            view._adEnabledHolders = [view._adButton.SceneObject];
            view._getGiftsButton = AddWay(ui, ways, "Team", "NO_MORE_LIVES_ASK_TEAM", "team");
            view._getGiftsHolders = [view._getGiftsButton.SceneObject];
            view._bannerContainer = ui.Object(panel.Transform.Parent!.SceneObject, "Banners", new(960, 300), new(0, -740))
                .Add<BannerContainer>();
        });

    private static void AddLives(UiBuilder ui, NoMoreLivesViewPresenter view, SceneObject panel)
    {
        var size = new Vector2(780, 340);
        var place = new Vector2(0, 205);
        SceneObject none = ui.Object(panel, "NoLives", size, place);
        ui.Icon(none, "Heart", "life", 180, new(0, 78)).Style = DrawStyle.Grey;
        ui.Paragraph(none, "Text", "NO_MORE_LIVES_MESSAGE", TextStyle.Lead, new(740, 130), new(0, -88));
        SceneObject some = ui.Object(panel, "HasLives", size, place);
        ui.Icon(some, "Heart", "life", 180, new(0, 78));
        ui.Paragraph(some, "Text", "NO_MORE_LIVES_HAS_LIVES", TextStyle.Lead, new(740, 130), new(0, -88));
        view._noLivesHolder = [none];
        view._hasLivesHolder = [some];
    }

    /// <summary>How many lives, and what they cost.</summary>
    private static void AddRefill(UiBuilder ui, NoMoreLivesViewPresenter view, SceneObject ways)
    {
        LookButton refill = ui.Button(ways, "Refill", "", s_button);
        refill.SceneObject.KeepSize(s_button.X, s_button.Y);
        view._buyButton = refill;
        SceneObject face = refill.SceneObject;
        TextStyle style = TextStyle.Green with { Size = 60 };
        ui.Icon(face, "Heart", "life", 92, new(-232, 6));
        view._livesToFillText = ui.Value(face, "Lives", "", style, new(130, 100), new(-118, 6));
        SceneObject price = ui.Object(face, "Price", new(280, 100), new(136, 6));
        UiImage coin = ui.Icon(price, "Icon", "coin", 84, new(-92, 0));
        UiText amount = ui.Value(price, "Amount", "", style, new(180, 100), new(44, 0));
        UiText missing = ui.Value(price, "Missing", "", TextStyle.Red with { Size = 60 }, new(180, 100), new(44, 0));
        view._priceComponent = price.Add<UICurrencyInsufficientComponent>(component =>
        {
            component._icon = coin;
            component._number = amount;
            component._insufficientNumber = missing;
        });
    }

    private static LookButton AddWay(UiBuilder ui, SceneObject ways, string name, string textId, string icon)
    {
        LookButton way = ui.Button(ways, name, textId, s_button, kind: ButtonKind.Secondary, icon: icon);
        way.SceneObject.KeepSize(s_button.X, s_button.Y);
        return way;
    }
}
