/*
 * Builds the scene objects of the collection's main modal and hands their components to the view's
 * fields. Build goes through the panel from the info button and totals to the wild-card strip, the
 * set list and the scroll buttons, then adds the first-visit overlay to the root. The helpers only
 * place parts and set starting states; what changes with the data is filled in later by the
 * presenter, the rows and the overlay.
 */
using System.Numerics;
using Tilewind.Meta.Collection.WildCards;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Collection.Sets;

[Template("CollectionMainModal")]
internal static class CollectionMainModalTemplate
{
    /// <summary>Where the wild-card button stands, from the middle of the screen.</summary>
    public static readonly Vector2 WildCardButtonAt = new(344, 478);

    private const float RowHeight = 212;

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Modal<CollectionMainModalViewPresenter>("COLLECTION_TITLE", new(1000, 1540), (view, panel) =>
        {
            view._infoButton = ui.IconButton(panel, "Info", "info", 112, new(-462, 732));
            (view._setsProgress, view._setsProgressText, view._setsProgressButton) =
                AddTotal(ui, panel, "Sets", "passport", -200);
            (view._cardsProgress, view._cardsProgressText, view._cardsProgressButton) =
                AddTotal(ui, panel, "Cards", "cards", 246);
            // The strip takes only the height of WildCardButtonAt and the button inside it only
            // the sideways part, so strip (0, 478) plus button (344, 0) gives (344, 478).
            AddWildCards(ui, view, ui.Recess(panel, "WildCards", new(872, 164), WildCardButtonAt with { X = 0 }).SceneObject);
            view._list = ui.TemplatedList<CollectionSetItem>(
                panel, "Sets", new(880, 1080), RowHeight, (row, card) => BuildRow(ui, row, card), new(0, -162));
            // One arrow picture serves both buttons: turned by 180 degrees for the top, as drawn
            // for the bottom.
            view._topButton = AddScrollButton(ui, panel, "Top", 330, 180);
            view._bottomButton = AddScrollButton(ui, panel, "Bottom", -650, 0);
        });
        root.Get<CollectionMainModalViewPresenter>()!._firstVisit = AddFirstVisit(ui, root);
        return root;
    }

    private static (ProgressBar, UiText, UiButton) AddTotal(UiBuilder ui, SceneObject panel, string name, string icon, float x)
    {
        (ProgressBar bar, UiText label) = ui.CountingBar(panel, name + "Progress", 360, new(x, 622));
        ui.Icon(bar.SceneObject, "Icon", icon, 92, new(-184, 2));
        // The whole bar is the button; the presenter hangs its bubble on the same bar.
        return (bar, label, bar.SceneObject.Tappable());
    }

    private static void AddWildCards(UiBuilder ui, CollectionMainModalViewPresenter view, SceneObject strip)
    {
        view._tokenProgressWidget = ui.TokenBar(strip, 480, new(-112, 0));
        view._wildCardButtonWidget = ui.WildCardButton(strip, WildCardButtonAt with { Y = 0 });
        view._wildCardNotifierWidget = ui.Notifier(view._wildCardButtonWidget.SceneObject, "WildCardBadge", new(54, 54));
    }

    private static UiButton AddScrollButton(UiBuilder ui, SceneObject panel, string name, float y, float angle)
    {
        UiButton button = ui.IconButton(panel, name, "tutorial-arrow", 96, new(0, y));
        button.Transform.LocalAngle = angle;
        // Hidden until the presenter's ShowMoving finds the list in motion.
        button.SceneObject.SetActive(false);
        return button;
    }

    /// <summary>
    /// Parts for different states share the same places: claim button, progress bar and both state
    /// texts in the middle, reward, lock and check at x 334. CollectionSetItem.Show turns on only
    /// those of one state, so a new state part here also needs its case there.
    /// </summary>
    private static void BuildRow(UiBuilder ui, CollectionSetItem row, SceneObject card)
    {
        row._setButton = card.Tappable();
        row._icon = ui.Icon(card, "Icon", "cards", 164, new(-332, 4));
        row._nameText = AddText(ui, card, "Name", "", TextStyle.Heading, 48);
        row._lockedText = AddText(ui, card, "LockedText", "", TextStyle.Label, -26);
        (row._progressBar, row._progressText) = ui.CountingBar(card, "Progress", 460, new(0, -30));
        row._openButton = ui.Button(card, "Claim", "COLLECTION_CLAIM", new(360, 92), new(-48, -32));
        row._reward = ui.SetReward(card, 124, new(334, 6));
        row._rewardButton = row._reward.SceneObject.Tappable();
        row._lockedButton = ui.Icon(card, "Lock", "lock", 96, new(334, 4)).SceneObject.Tappable();
        // Holds the text and the check, so that one switch shows both.
        row._claimedHolder = ui.Object(card, "Claimed");
        AddText(ui, row._claimedHolder, "Text", "COLLECTION_SET_COMPLETE", TextStyle.Name, -26);
        ui.Icon(row._claimedHolder, "Check", "check", 104, new(334, 4));
        row._notifierWidget = ui.Notifier(card, "NewCards", new(-268, 62));
        row._transitionEffect = ui.Burst(row._icon.SceneObject, "Transition", speed: 600);
    }

    private static LocalizedTextPro AddText(
        UiBuilder ui, SceneObject card, string name, string textId, TextStyle style, float y) =>
        ui.Label(card, name, textId, style, new(470, 58), new(8, y), TextAlignment.MiddleLeft)
            .SceneObject.GetOrAdd<LocalizedTextPro>();

    private static CollectionFirstVisit AddFirstVisit(UiBuilder ui, SceneObject root)
    {
        SceneObject overlay = ui.Object(root, "FirstVisit");
        // Play switches the overlay on; left on, its tap area would take the taps meant for the
        // modal.
        overlay.SetActive(false);
        CollectionFirstVisit visit = overlay.Add<CollectionFirstVisit>();
        visit._tapArea = overlay.Tappable();
        // A sibling of the pointer, not its child, because PointAt moves the pointer to each
        // target while the bubble stays in place.
        visit._textHolder = ui.Object(overlay, "Hint");
        visit._text = ui.Bubble(visit._textHolder, "Bubble", "", new(720, 190), new(40, -250), tailAt: -250).Localized();
        ui.Icon(visit._textHolder, "Guide", "guide", 340, new(-270, -560));
        SceneObject pointer = ui.Object(overlay, "Pointer", Vector2.Zero);
        SceneObject hand = ui.Object(pointer, "Hand", Vector2.Zero);
        // The offset sits on the picture because PointAt resets the hand to zero before each
        // nudge; set on the hand, it would be lost.
        ui.Icon(hand, "Picture", "tutorial-hand", 170, new(44, -70));
        (visit._pointerHolder, visit._hand) = (pointer.Transform, hand.Transform);
        return visit;
    }
}
