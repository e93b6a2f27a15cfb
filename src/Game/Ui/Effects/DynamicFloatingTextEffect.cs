/*
 * Shows the text of an overlay dialog in a bubble, using the animation of the base class.
 * ShowOverlayDialog sets the text and starts the animation. Once the root is visible, the base
 * class calls AfterRootVisible, which fits the width first and then shifts the object, as the
 * shift depends on the final size. The target is remembered so that the hidden and destroyed
 * callbacks can pass it on.
 */
using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.Core.Extensions;
using Tilewind.Ui.Localization;
using Tilewind.Ui.OverlayDialogs;

namespace Tilewind.Ui.Effects;

/// <summary>A bubble with a text that floats at a target. It is as wide as the text and stays inside its parent.</summary>
public sealed class DynamicFloatingTextEffect : FloatingTextEffectBase, IOverlayDialogController
{
    [Authored]
    internal LocalizedTextPro _floatingTextLocalized = null!;

    [Authored]
    internal UiRow _containerLayoutGroup = null!;

    [Authored]
    internal SceneObject _background = null!;

    [Authored]
    internal int _minContainerWidth;

    [Authored]
    internal int _maxContainerWidth;

    private UiRect? _rootRectTransform;
    private Transform? _targetTransform;
    private Action<Transform, IOverlayDialogController>? _destroyed;

    event Action<Transform, IOverlayDialogController>? IOverlayDialogController.Destroyed
    {
        add => _destroyed += value;
        remove => _destroyed -= value;
    }

    public event Action<bool>? Shown;

    public void Init(IContext context)
    {
        // The label localises itself.
    }

    public void ShowOverlayDialog(OverlayDialogConfig config, Action<IOverlayDialogController, Transform?>? onHidden)
    {
        Shown?.Invoke(true);
        _background.SetActive(config.ShowBackground);
        // The text is set before the animation starts, because FitWidth measures it later.
        _floatingTextLocalized.SetTextId(config.TextToDisplay, config.TextArgs);
        _targetTransform = config.TargetTransform;
        // The callback runs when the animation ends or the object is disabled, and passes the
        // target that is held at that moment.
        PlayFloatingAnimation(_targetTransform!, _ => onHidden.SafeInvoke(this, _targetTransform));
    }

    public void ToggleOverlayDialog(OverlayDialogConfig config, Action<IOverlayDialogController, Transform?>? onHidden) =>
        ShowOverlayDialog(config, onHidden);

    /// <summary>
    /// HideFloatingAnimation drops the callback that was given on showing, so only this one is
    /// called.
    /// </summary>
    public void HideRewardInfo(Action<IOverlayDialogController, Transform?>? onHidden, bool hideFast) =>
        HideFloatingAnimation(_ => onHidden.SafeInvoke(this, _targetTransform));

    protected override void OnCreated()
    {
        base.OnCreated();
        // This is null for a root that isn't a UiRect, and AfterRootVisible then does nothing.
        _rootRectTransform = _rootObject as UiRect;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (_targetTransform.OrNull() is { } target)
            _destroyed.SafeInvoke(target, this);
    }

    protected override void AfterRootVisible()
    {
        if (_rootRectTransform.OrNull() is not { } root)
            return;

        FitWidth();
        KeepInside(root);
    }

    /// <summary>Makes the bubble as wide as its text, within its limits.</summary>
    internal void FitWidth()
    {
        UiRect root = _rootRectTransform!;
        Edges padding = _containerLayoutGroup.Padding;
        float margins = padding.Left + padding.Right;
        // Math.Clamp throws when the minimum is above the maximum, so the upper limit is raised to
        // the minimum if needed.
        float most = MathF.Max(_minContainerWidth, _maxContainerWidth);
        // With limits of 100 and 400 and margins of 40, a text 250 wide gives a bubble of 290; a
        // text of 500 gives 400, which leaves 360 for the text.
        float width = Math.Clamp(_floatingText.PreferredWidth + margins, _minContainerWidth, most);

        root.SetSize(root.Size with { X = width });
        FloatingTextRectTransform.SetSize(FloatingTextRectTransform.Size with { X = width - margins });
        _containerLayoutGroup.ArrangeNow();
    }

    private void KeepInside(UiRect root)
    {
        if (Transform.Parent is not UiRect parent)
            return;

        Span<Vector3> corners = stackalloc Vector3[4];
        parent.GetWorldCorners(corners);

        Transform space = root.Parent ?? root;
        var half = new Vector3(root.SizeDelta / 2, 0);
        Vector3 lowerLeft = space.ToWorld(-half);
        Vector3 upperRight = space.ToWorld(half);

        Transform.Position += new Vector3(
            ShiftInside(lowerLeft.X, upperRight.X, corners[0].X, corners[2].X),
            ShiftInside(lowerLeft.Y, upperRight.Y, corners[0].Y, corners[2].Y),
            0);
    }

    // A bubble that is larger than its parent is aligned with the upper bound.
    private static float ShiftInside(float low, float high, float lowest, float highest)
    {
        // Within 0 to 100, a bubble from 80 to 130 moves by -30, and one from -20 to 30 moves by
        // 20.
        if (high > highest)
            return highest - high;

        return low < lowest ? lowest - low : 0;
    }
}
