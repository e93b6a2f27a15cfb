/*
 * Builds the template that BoostButtonsController copies for each booster it adds. Build creates
 * the scene tree from the root down and adds BoostButton last, so that its callback can hand over
 * parts that already exist. The slot holds the pieces of an open booster, while the two covers and
 * the lock picture are its siblings under the root. The highlight is the only part switched off
 * here; BoostButton gets references to the rest.
 */
using System.Numerics;
using Tilewind.Meta.Tutorials.Highlighting;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Levels.Boosters;

[Template(Name)]
internal static class BoostButtonTemplate
{
    public const string Name = "BoostButton";

    public const float Size = 164;

    /// <summary>
    /// The slot pictures are scaled by 164 / 158, about 1.04, so they follow a change of Size.
    /// </summary>
    private const float Scale = Size / 158;

    private static readonly Vector2 s_size = new(Size);
    /// <summary>
    /// At a Size of 164 this is (58, -54). The badge and the plus sign share it, and the free tag
    /// takes only its Y.
    /// </summary>
    private static readonly Vector2 s_corner = new((Size / 2) - 24, 28 - (Size / 2));

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root(size: s_size);
        root.Add<UiCanvas>();
        root.KeepSize(Size);
        UiImage slot = ui.Piece(root, "Slot", "slot", s_size, scale: Scale);
        slot.SceneObject.Add<UiPressLook>();
        UiButton use = slot.SceneObject.Add<UiButton>();
        UiImage chosen = ui.Piece(slot.SceneObject, "Chosen", "slot-on", s_size, scale: Scale);
        // The highlight is as large as the slot, so it must let touches through to the slot's
        // button.
        chosen.CatchesPointer = false;
        chosen.SceneObject.SetActive(false);

        // It is only active while the booster is armed, and then takes the back key from the menu.
        SceneObject back = ui.Object(chosen.SceneObject, "PutAway");
        UiButton putAway = back.Add<UiButton>();
        back.Add<InvokeButtonClickOnBackButtonPress>();
        UiImage icon = ui.Icon(slot.SceneObject, "Icon", "booster-shovel", Size * 0.62f, new Vector2(0, Size * 0.05f));
        UiText count = ui.Badge(slot.SceneObject, "Badge", size: 66, at: s_corner);
        UiText free = ui.Tag(slot.SceneObject, "Free", "BOOSTER_FREE", at: new Vector2(0, s_corner.Y));
        UiButton more = AddCover(ui, root, "More");
        ui.Icon(more.SceneObject, "Plus", "plus", 76, s_corner);
        UiImage closed = ui.Piece(root, "Lock", "slot-off", s_size, scale: Scale);
        closed.CatchesPointer = false;
        ui.Icon(closed.SceneObject, "Picture", "lock", Size * 0.52f, new Vector2(0, Size * 0.04f));
        UiButton locked = AddCover(ui, root, "Locked");
        SceneObject anchor = ui.Object(root, "LockTextAnchor", Vector2.Zero, new Vector2(0, Size / 2));
        TutorialMatch3ElementsHighlighter name = root.Add<TutorialMatch3ElementsHighlighter>();
        root.Add<BoostButton>(button =>
        {
            button._useButton = use;
            button._putAwayButton = putAway;
            button._iconImage = icon;
            button._lockImageGo = closed.SceneObject;
            // Badge returns the text itself. The button also gets its parent, so the text must
            // stay nested in another object.
            button._counterTextTransform = count.Transform.Parent!;
            button._counterText = [count];
            button._freeTextTransform = free.Transform.Parent!;
            button._addButtons = [more];
            button._boostBg = slot;
            button._boostBgHighlight = chosen;
            button._tutorialMatch3ElementsHighlighter = name;
            button._showWithHint = [chosen.SceneObject];
            button._lockedBoostButton = locked;
            button._lockTextSpeechBubbleAnchor = anchor.Transform;
        });
        return root;
    }

    /// <summary>Adds an invisible button that covers the whole slot.</summary>
    private static UiButton AddCover(UiBuilder ui, SceneObject root, string name)
    {
        SceneObject cover = ui.Object(root, name, s_size);
        ui.TouchArea(cover, s_size);
        return cover.Add<UiButton>();
    }
}
