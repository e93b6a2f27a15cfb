/*
 * On start, shifts its element by the inset of one edge or sets its anchors to the safe area,
 * depending on the type. Both need a canvas above the element; without one it stays as it is.
 */
using System.Numerics;
using Tilewind.App.Logging;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Scaling;

/// <summary>Moves or stretches its element into the safe area once, when it starts.</summary>
public sealed class SafeAreaCorrection : QzvComponent
{
    [Authored]
    internal OffsetDirection _offsetDirection = OffsetDirection.Top;

    /// <summary>Added to a translation, in canvas units.</summary>
    [Authored]
    internal float _offset;

    [Authored]
    internal CorrectionType _type;

    protected override void OnStarted()
    {
        if (Transform.Parent?.SceneObject.GetInParents<UiCanvas>() is not { } mainCanvas)
        {
            QzvDebug.LogError(LogCat.General, "SafeAreCorrection Canvas missing");
            return;
        }

        if (_type == CorrectionType.Translate)
            Translate(SafeAreaProvider.GetSafeAreaRect(), mainCanvas.Rect.Size.Y);
        else
            Expand(SafeAreaProvider.GetSafeAreaRect());
    }

    private void Translate(Rect safeArea, float canvasHeight)
    {
        // A top inset is negative and moves the element down; a bottom inset moves it up. With the
        // safe top at 2172 of 2272 pixels and a canvas 1136 units high, -100 pixels become -50
        // units.
        float insetPixels = _offsetDirection switch
        {
            OffsetDirection.Bottom => safeArea.Y,
            OffsetDirection.Top => safeArea.YMax - GameScreen.Height,
            _ => throw new ArgumentOutOfRangeException(nameof(_offsetDirection)),
        };
        Transform.LocalPosition += new Vector3(0, _offset + (canvasHeight * insetPixels / GameScreen.Height), 0);
    }

    private void Expand(Rect safeArea)
    {
        var rect = (UiRect)Transform;
        // Anchors are fractions from 0 to 1, so pixels are divided by the screen size. The
        // element's own offsets are not touched.
        Vector2 lowerLeft = safeArea.Min / GameScreen.Size;
        rect.AnchorMin = _type == CorrectionType.ExpandFromTopOnly ? lowerLeft with { Y = 0 } : lowerLeft;
        rect.AnchorMax = safeArea.Max / GameScreen.Size;
    }
}
