/*
 * Puts a passing text bubble above a control. Show finds the canvas that the control sits under,
 * removes the tip it finds there by name, and builds a new one that is destroyed after two
 * seconds.
 */
using System.Numerics;
using Engine.Motion;

namespace Tilewind.Ui.Look;

/// <summary>A short explanation above a disabled control. It disappears by itself.</summary>
public static class ReasonTip
{
    private const string Name = "ReasonTip";
    private const float SecondsSeen = 2;
    private const float Height = 96;
    private const float Width = 560;
    private const float ScreenEdge = 24;

    public static void Show(UiRect target, string textId)
    {
        if (CanvasOf(target) is not { } canvas)
            return;

        canvas.Find(Name)?.SceneObject.DestroyNow();
        Vector3 top = canvas.ToLocal(target.ToWorld(new Vector3(target.Rect.Center.X, target.Rect.YMax, 0)));
        // Keeps the tip 24 units from the canvas sides. A canvas 1080 wide gives (1080 - 560) / 2
        // - 24 = 236, so for a target at 300 the tip stands at 236 and Tooltip receives the
        // remaining 64. Max stops Clamp from throwing on a narrow canvas.
        float reach = Math.Max(0, ((canvas.Rect.Width - Width) / 2) - ScreenEdge);
        float x = Math.Clamp(top.X, -reach, reach);
        var place = new Vector2(x, top.Y + (Height / 2) + 44);

        UiText text = new UiBuilder().Tooltip(canvas.SceneObject, Name, textId, new Vector2(Width, Height), place, top.X - x);
        SceneObject tip = text.Transform.Parent!.SceneObject;
        tip.Get<UiImage>()!.CatchesPointer = false;
        tip.Transform.LocalScale = new Vector3(0.8f);
        tip.Transform.ScaleTo(1, 0.2).WithEase(Ease.OutBack).Unscaled();
        tip.Destroy(SecondsSeen);
    }

    private static UiRect? CanvasOf(Transform place)
    {
        for (Transform? above = place; above is not null; above = above.Parent)
        {
            if (above.SceneObject.Get<UiCanvas>() is not null)
                return above as UiRect;
        }

        return null;
    }
}
