using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Hud;

/// <summary>Building blocks that the templates of the HUD share.</summary>
public static class HudLook
{
    public static readonly Vector2 Top = new(0.5f, 1);
    public static readonly Vector2 Bottom = new(0.5f, 0);

    private const float BumpSeconds = 0.2f;
    private const float BumpScale = 1.18f;

    /// <summary>An object whose place counts from an anchor of its parent, such as <see cref="Top"/>.</summary>
    public static SceneObject Anchored(
        this UiBuilder ui, SceneObject parent, string name, Vector2 anchor, Vector2 size, Vector2 at)
    {
        SceneObject part = ui.Object(parent, name, size);
        var rect = (UiRect)part.Transform;
        rect.AnchorMin = rect.AnchorMax = anchor;
        rect.AnchoredPosition = at;
        return part;
    }

    /// <summary>A child that fills its parent and moves in and out. It starts hidden.</summary>
    public static HudMotion MovingBody(
        this UiBuilder ui, SceneObject parent, Vector2 hiddenOffset, float hiddenScale = 1, bool fades = true)
    {
        SceneObject body = ui.Object(parent, "Body");
        UiGroup? group = fades ? body.Add<UiGroup>() : null;
        HudMotion motion = body.Add<HudMotion>(added =>
            (added._group, added.HiddenOffset, added._hiddenScale) = (group, hiddenOffset, hiddenScale));
        motion.Pose(0);
        return motion;
    }

    /// <summary>An animator that lifts its object for a moment on each of the triggers.</summary>
    public static Animator AddBump(this SceneObject target, params string[] triggers) =>
        target.Add<Animator>(animator => animator.Clips = new ClipSet([], triggers.Select(Bump)));

    /// <summary>A canvas inside another one, which can be switched off or lifted on its own.</summary>
    public static UiCanvas AddInnerCanvas(this SceneObject target) => target.Add<UiCanvas>();

    /// <summary>A round button with a dark plate for its name on the lower edge.</summary>
    public static LookButton NamedRoundButton(
        this UiBuilder ui, SceneObject parent, string name, string icon, string textId, Vector2 at)
    {
        LookButton button = ui.RoundButton(parent, name, icon, 152, at);
        ui.Plate(button.SceneObject, "Plate", textId, 164, new Vector2(0, -62));
        return button;
    }

    private static Clip Bump(string name)
    {
        ClipKey[] keys = [new(0, 1), new(BumpSeconds * 0.35f, BumpScale, Ease.OutQuad), new(BumpSeconds, 1)];
        return new Clip(
            name, BumpSeconds, Tracks: [new(ClipSet.Root, PartValue.ScaleX, keys), new(ClipSet.Root, PartValue.ScaleY, keys)]);
    }
}
