/*
 * Builds the scene objects of the wild-card modals and full-screen views in code. Build picks a
 * builder by template name, and that builder creates the presenter together with its widgets and
 * assigns the presenter's internal fields, which have no other source here. The info and token
 * modals share AddExplanation, and the two screens share BuildScreen. The use modal also carries a
 * hidden LockedCardsWidget, which its presenter copies once for each set.
 */
using System.Numerics;
using Tilewind.Meta.Collection.Cards;
using Tilewind.Meta.Collection.Sets;
using Tilewind.Ui.Effects.Paths;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.Collection.WildCards;

[TemplateFamily]
internal static class WildCardTemplates
{
    /// <summary>
    /// Serves the info modal, the use modal and the banner of the reward screen, so a change of
    /// this key shows in all three.
    /// </summary>
    private const string Title = "WILD_CARD_TITLE";

    /// <summary>Where a wild card is shown on the whole screen.</summary>
    private static readonly Vector2 s_centre = new(0, 60);

    public static IEnumerable<string> Names =>
        ["WildCardModal", "WildCardUseModal", "WildCardTokenModal", "WildCardRewardScreen", "WildCardTransformScreen"];

    /// <summary>
    /// The discard arm serves WildCardTransformScreen, so a name added to Names without an arm here
    /// yields that screen and no error.
    /// </summary>
    public static SceneObject Build(UiBuilder ui, string name) => name switch
    {
        "WildCardModal" => BuildInfo(ui),
        "WildCardUseModal" => BuildUse(ui),
        "WildCardTokenModal" => BuildTokens(ui),
        "WildCardRewardScreen" => BuildReward(ui),
        _ => BuildTransform(ui),
    };

    private static SceneObject BuildInfo(UiBuilder ui) =>
        ui.Modal<WildCardModalViewPresenter>(Title, new(900, 960), at: new(0, -200), build: (view, panel) =>
        {
            AddExplanation(ui, panel, "icon_wildcard", "WILD_CARD_INFO");
            view._useButton = ui.Button(panel, "Use", "WILD_CARD_USE", new(460, 124), new(0, -330));
        });

    private static SceneObject BuildTokens(UiBuilder ui) =>
        ui.Modal<WildCardTokenModalViewPresenter>("WILD_CARD_TOKENS_TITLE", new(900, 960), (view, panel) =>
        {
            AddExplanation(ui, panel, "icon_wildcardtoken", "WILD_CARD_TOKENS_INFO");
            view._wctProgressWidget = ui.TokenBar(panel, 580, new(0, -320));

            // In the collection, the bar opens this modal.
            view._wctProgressWidget._wildCardTokenButton.Enabled = false;
        });

    private static void AddExplanation(UiBuilder ui, SceneObject panel, string picture, string textId)
    {
        SceneObject stage = ui.Recess(panel, "Stage", new(772, 380), new(0, 180)).SceneObject;
        ui.Icon(stage, "Glow", "card-glow", 380);
        ui.Floating(stage, "Picture", picture, 290, Vector2.Zero);
        ui.Paragraph(panel, "Text", textId, TextStyle.Lead, new(740, 210), new(0, -132));
    }

    /// <summary>The panel is as high as the missing cards need, up to the height at which they scroll.</summary>
    private static SceneObject BuildUse(UiBuilder ui) =>
        ui.Modal<WildCardUseModalViewPresenter>(Title, new(960, 1080), at: new(0, -210), build: (view, panel) =>
        {
            // The part of the panel's height that the list does not get: 212 below it and 390 -
            // 212 = 178 above it. At the full height of 1080, 690 remain for the list, the height
            // it is created with.
            const float margin = 390;
            UiText text = ui.Label(panel, "Text", "WILD_CARD_CHOOSE", TextStyle.Heading, new(780, 64), new(0, -130));
            // Anchored to the top edge, so that the text keeps its distance from it when the
            // panel's height changes.
            text.Rect.AnchorMin = text.Rect.AnchorMax = new Vector2(0.5f, 1);
            view._list = ui.ScrollList(panel, "Sets", new(832, 690), spacing: 16);
            ((UiRect)view._list.Transform).Fill(left: 64, bottom: 212, right: 64, top: margin - 212);
            // Sits on the list's content and gets the same margin as the Fill above. If the two
            // differed, the panel would no longer match the space that the list really has.
            view._list.Content!.SceneObject.Add<PanelHeight>(height =>
                (height._panel, height._margin, height._most) = ((UiRect)panel.Transform, margin, 1080));
            // A child of the panel and not of the list's content, so the template itself takes no
            // place among the rows.
            view._lockedCardsTemplate = BuildLockedCards(ui, panel);
            LookButton use = ui.Button(panel, "Use", "WILD_CARD_USE", new(460, 124), new(0, 134));
            // Anchored to the bottom edge, inside the 212 that the list leaves free there, so the
            // button follows that edge when the height changes.
            use.Rect.AnchorMin = use.Rect.AnchorMax = new Vector2(0.5f, 0);
            view._useButton = use;
        });

    private static LockedCardsWidget BuildLockedCards(UiBuilder ui, SceneObject panel)
    {
        const float headerHeight = LockedCardsWidget.HeaderHeight;
        SceneObject root = ui.Object(panel, "LockedCards", new(832, headerHeight));
        // Inactive because it is only the source of copies; WildCardUseModalViewPresenter asks for
        // each copy to be active.
        root.SetActive(false);
        LockedCardsWidget widget = root.Add<LockedCardsWidget>();
        widget._layout = root.Add<UiLayoutItem>();
        // A point without size on the row's top edge. Header, cards and bubble hang from it, so
        // their offsets stay right whatever height the row takes.
        SceneObject top = ui.Object(root, "Top", Vector2.Zero);
        var topRect = (UiRect)top.Transform;
        topRect.AnchorMin = topRect.AnchorMax = new Vector2(0.5f, 1);
        // With a centred pivot, the header runs from 4 below the row's top edge to 12 above the
        // line where the cards begin.
        SceneObject header = ui.Recess(top, "Header", new(824, headerHeight - 16), new(0, (-headerHeight / 2) + 4)).SceneObject;
        widget._nameLabel = ui.Label(header, "Name", "", TextStyle.Heading, new(380, 60), new(-190, 0), TextAlignment.MiddleLeft)
            .SceneObject.GetOrAdd<LocalizedTextPro>();
        (widget._cardsProgress, widget._cardsProgressText) = ui.CountingBar(header, "Progress", 250, new(146, 0));
        widget._reward = ui.SetReward(header, 100, new(340, 0));
        widget._cardsRoot = (UiRect)ui.Object(top, "Cards", Vector2.Zero, new(0, -headerHeight)).Transform;
        // Half a card row below the header, which is the vertical middle of the first row of
        // cards.
        var bubbleAt = new Vector2(130, -headerHeight - (LockedCardsWidget.RowHeight / 2));
        widget._speechBubble = ui.Row(top, "LastCard", new(500, 150), bubbleAt, isOwn: true).SceneObject;
        ui.Paragraph(widget._speechBubble, "Text", "WILD_CARD_LAST_CARD", TextStyle.Body, new(440, 116), new(0, 4));
        return widget;
    }

    /// <summary>Lies over the bottom bar, which stays above the other modals while the collection is open.</summary>
    private static SceneObject BuildScreen(UiBuilder ui)
    {
        SceneObject root = ui.Root();
        root.Add<UiCanvas>(static canvas => (canvas.OverridesOrder, canvas.Order) = (true, CanvasOrder.BottomBar + 1));
        return root;
    }

    private static SceneObject BuildReward(UiBuilder ui)
    {
        SceneObject root = BuildScreen(ui);
        WildCardRewardScreenViewPresenter view = root.Add<WildCardRewardScreenViewPresenter>();
        view._scrimView = ui.Scrim(root, s_centre);
        view._title = ui.Banner(root, Title, 680);
        TextStyle subtitle = TextStyle.Gold with { Size = 48 };
        view._subTitle = ui.Paragraph(root, "Subtitle", "WILD_CARD_EARNED", subtitle, new(900, 130), new(0, -400)).Transform;
        (view.CloseButton, view._tapToContinueLabel) = ui.TapAnywhere(root);
        view._wcTargetPosition = ui.Object(root, "Centre", Vector2.Zero, s_centre).Transform;
        // Takes the position from the collection's own template instead of repeating its numbers,
        // so that a change there moves this point too.
        view._wcIconPosition = ui.Object(root, "Button", Vector2.Zero, CollectionMainModalTemplate.WildCardButtonAt).Transform;
        view._path = ui.BonePath(root, "Path", bend: 0.25f);
        return root;
    }

    private static SceneObject BuildTransform(UiBuilder ui)
    {
        SceneObject root = BuildScreen(ui);
        WildCardTransformScreenViewPresenter view = root.Add<WildCardTransformScreenViewPresenter>();
        view._scrim = ui.Scrim(root, s_centre);
        view._targetPosition = ui.Object(root, "Centre", Vector2.Zero, s_centre).Transform;
        // The bend has the opposite sign to that of the reward screen's path.
        view._wildCardPathHolder = ui.BonePath(root, "Path", bend: -0.25f);
        // Created at its normal item size; the presenter enlarges it by scale during the flight
        // and hides it after the turn.
        view._wildCard = ui.Icon(root, "WildCard", "icon_wildcard", WildCardLook.ItemSize).Transform;
        view._cardRewardItem = ui.RewardCard(ui.Object(root, "Card", CardTemplates.Size));
        return root;
    }
}
