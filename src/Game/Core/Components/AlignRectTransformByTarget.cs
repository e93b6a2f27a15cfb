/*
 * Copies the centre and size of a target rectangle once, at creation, so later moves of the target
 * are not followed. Without a target it logs an error and changes nothing.
 */
using System.Numerics;

namespace Tilewind.Core.Components;

/// <summary>Takes over the place and size of another rectangle when it is created.</summary>
public sealed class AlignRectTransformByTarget : QzvComponent
{
    [field: Authored]
    public UiRect? Target { get; set; }

    protected override void OnCreated()
    {
        if (Target.OrNull() is not { } target)
        {
            EngineLog.Error("Alignment target doesn't exist", SceneObject);
            return;
        }

        Span<Vector3> corners = stackalloc Vector3[4];
        target.GetWorldCorners(corners);
        // Corners 0 and 2 lie diagonally opposite: (0,0) and (4,2) give the middle (2,1).
        Vector3 middle = (corners[0] + corners[2]) / 2;

        var own = (UiRect)Transform;
        // Keeps its own Z, so only the place in the plane changes.
        own.Position = middle with { Z = own.Position.Z };
        own.SizeDelta = target.Size;
    }
}
