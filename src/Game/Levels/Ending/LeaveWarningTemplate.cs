/*
 * Builds the warning shown before a player leaves a level and stores its parts in the
 * LevelExitMenuController, which fills and shows them later. Build makes the panel, its buttons
 * and its ribbon; BuildHeart adds the lives area and BuildLosses the row of other losses. The
 * heart and the losses hang from the panel's top and the buttons stand on its foot, so the
 * controller can change the panel's height without moving anything by hand.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.Levels.Stakes;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets.Palettes;

namespace Tilewind.Levels.Ending;

/// <summary>The part of the menu in a level that shows what leaving costs.</summary>
internal static class LeaveWarningTemplate
{
    private const float Height = 980;
    /// <summary>
    /// Adds 264 units for the losses block, which is 236 high. The upper button stands 328 above
    /// the foot: 652 below the top of the short panel, where the block would be, but 916 below the
    /// top of the tall one.
    /// </summary>
    private const float HeightWithEvents = 1244;
    private const float PictureSize = 96;

    private static readonly Vector2 s_item = new(116, 148);
    private static readonly Vector2 s_top = new(0.5f, 1);
    private static readonly Vector2 s_foot = new(0.5f, 0);

    public static void Build(UiBuilder ui, SceneObject root, LevelExitMenuController controller, float width, float groupWidth)
    {
        SceneObject holder = ui.Object(root, "LoseLife");
        UiImage dimmer = ui.Dimmer(holder);
        UiImage panel = ui.Panel(holder, "Panel", new Vector2(width, Height));
        UiGroup group = panel.SceneObject.Add<UiGroup>();
        controller._loseLifePanelRectTransform = panel.Rect;
        // These replace the controller's own default sizes. Only the height differs between the
        // two.
        controller._losePanelNoEventScale = new Vector2(width, Height);
        controller._losePanelEventScale = new Vector2(width, HeightWithEvents);
        BuildHeart(ui, panel.SceneObject, controller, groupWidth);
        BuildLosses(ui, panel.SceneObject, controller, groupWidth);

        UiButton stay = ui.MainButton(panel.SceneObject, "Continue", "LEVEL_MENU_CONTINUE", 640);
        Anchor(stay.Rect, s_foot, 328);
        controller._okayButton = ui.Button(
            panel.SceneObject, "Leave", "LEVEL_LEAVE_CONFIRM", new Vector2(480, 124), kind: ButtonKind.Danger);
        Anchor(controller._okayButton.Rect, s_foot, 148);
        UiText title = ui.Ribbon(panel.SceneObject, "LEVEL_LEAVE_TITLE");
        // Ribbon returns the title text; the ribbon itself is its parent, which the palette and
        // the opening motion need.
        var ribbon = (UiRect)title.Transform.Parent!;
        // The continue button closes the warning just as the close button does, so both are
        // enabled, disabled and connected together.
        controller._loseLifeCloseButtons = [ui.CloseButton(panel.SceneObject), stay];
        controller._popupStagePaletteApplier = ui.DressByStage(panel.SceneObject, ribbon.SceneObject);
        controller._popupPaletteApplier = holder.Add<PaletteApplier>();
        controller._loseLifeMenuHolder = holder;
        controller._livesLosingAnimator = holder.Add<ModalMotion>(motion =>
            (motion._dimmer, motion._panel, motion._ribbon) = (dimmer, group, ribbon));
        // Hidden until the controller's ShowLoseLifePanel activates it.
        holder.SetActive(false);
    }

    /// <summary>Builds the heart that shows the remaining lives and their loss.</summary>
    private static void BuildHeart(UiBuilder ui, SceneObject panel, LevelExitMenuController controller, float groupWidth)
    {
        SceneObject ground = ui.LitRecess(panel, "Lives", new Vector2(groupWidth, 370)).SceneObject;
        Anchor((UiRect)ground.Transform, s_top, -304);
        UiImage heart = ui.Icon(ground, "Heart", "life", 220, new Vector2(0, 52));
        // The clip is named "Lose", the trigger that the controller sets when a life is lost. The
        // count below is not a child of the heart, so it keeps its size while the heart pulses.
        controller._livesLosingMainAnimator = heart.SceneObject.Add<Animator>(static animator =>
            animator.Clips = new ClipSet([], [MakeLoss()]));
        TextStyle text = TextStyle.Lead;

        // This state and the endless one below fill the same place; the controller's ShowLosses
        // activates one and hides the other.
        SceneObject usual = ui.Object(ground, "Lose");
        ui.Label(usual, "Text", "LEVEL_LEAVE_LIFE", text, new Vector2(groupWidth - 60, 56), new Vector2(0, -112));
        controller._losePanelDefaultState = usual;
        TextStyle number = TextStyle.Counter with { Size = 96, Edge = Tint.Parse("6E0A34"), EdgeWidth = 7, Drop = 5 };
        controller._livesCount = ui.Value(usual, "Count", "", number, new Vector2(150, 120), new Vector2(0, 58));
        // With this set, the controller writes the life stake's formatted amount; without it, the
        // text would be "-1".
        controller._showLifeCount = true;

        SceneObject endless = ui.Object(ground, "Endless");
        ui.Label(endless, "Text", "LEVEL_LEAVE_ENDLESS", text, new Vector2(groupWidth - 60, 56), new Vector2(0, -90));
        controller._infLivesTimer = ui.Timer(endless, "Time", 250, new Vector2(0, -146));
        controller._losePanelInfiniteState = endless;
    }

    private static void BuildLosses(UiBuilder ui, SceneObject panel, LevelExitMenuController controller, float groupWidth)
    {
        SceneObject block = ui.Object(panel, "Losses", new Vector2(groupWidth, 236));
        Anchor((UiRect)block.Transform, s_top, -634);
        ui.Label(block, "Title", "LEVEL_LEAVE_EVENTS", TextStyle.Heading, new Vector2(groupWidth, 56), new Vector2(0, 88));
        SceneObject ground = ui.Recess(block, "Ground", new Vector2(groupWidth, 168), new Vector2(0, -32)).SceneObject;
        // The callback furnishes a card with a picture and an amount; the row gets its stakes
        // later, through the controller.
        controller._lossRow = ui.StakeRow(ground, groupWidth - 32, s_item, (card, stake) =>
        {
            stake._picture = ui.Icon(card, "Picture", "", PictureSize, new Vector2(0, 24));
            stake._amount = ui.Value(
                card, "Value", "", TextStyle.Amount with { Size = 42 }, new Vector2(s_item.X, 56), new Vector2(0, -46));
        });
        // The whole block, title included, is what the controller hides when there is nothing but
        // a life to lose.
        controller._eventLossPanel = block;
    }

    /// <summary>
    /// With both anchors on one point, the rect keeps its own size, and the height is an offset
    /// from that point: negative goes down from the top, positive goes up from the foot.
    /// </summary>
    private static void Anchor(UiRect rect, Vector2 anchor, float height)
    {
        rect.AnchorMin = rect.AnchorMax = anchor;
        rect.AnchoredPosition = new Vector2(0, height);
    }

    /// <summary>The heart swells, shrinks by a life and comes to rest.</summary>
    private static Clip MakeLoss()
    {
        // The heart is smallest at 0.5 seconds, which is also the controller's default delay
        // before it changes the number of lives.
        ClipKey[] size = [new(0, 1), new(0.3f, 1.25f), new(0.5f, 0.7f), new(0.75f, 1.08f), new(1, 1)];
        return new Clip("Lose", Seconds: 1, Loops: false,
        [
            new ClipTrack(ClipSet.Root, PartValue.ScaleX, size),
            new ClipTrack(ClipSet.Root, PartValue.ScaleY, size),
        ]);
    }
}
