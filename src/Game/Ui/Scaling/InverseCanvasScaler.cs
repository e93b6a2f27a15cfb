using System.Numerics;

namespace Tilewind.Ui.Scaling;

/// <summary>Cancels the scaling of the canvas above and lays its object out for a reference resolution of its own.</summary>
public sealed class InverseCanvasScaler : Component
{
    /// <summary>The match value by screen aspect: tall screens match mostly by width, 9:16 and wider by height.</summary>
    private static readonly Curve s_matchWidthOrHeightAspectRatioBased =
        new(new CurveKey(0, 0.4615f), new CurveKey(0.4f, 0.4615f), new CurveKey(0.5625f, 1), new CurveKey(2, 1));

    /// <summary>The reference resolution of the canvas above.</summary>
    [Authored]
    internal Vector2 _wrongReferenceResolution = new(640, 1136);

    [Authored]
    internal float _wrongMatchWidthOrHeight = 0.5f;

    [Authored]
    internal Vector2 _referenceResolution = new(640, 1136);

    /// <summary>0 matches the width, 1 the height.</summary>
    [Authored]
    internal float _matchWidthOrHeight = 1;

    /// <summary>Covers the safe area extended down to the bottom edge instead of the whole screen.</summary>
    [Authored]
    internal bool _useSafeAreaExpanding;

    [Authored]
    internal bool _useAspectRatioBasedCurve;

    protected override void OnEnabled() => Apply();

    protected override void OnFrame() => Apply();

    private void Apply()
    {
        _wrongReferenceResolution = Vector2.Max(_wrongReferenceResolution, Vector2.One);
        _referenceResolution = Vector2.Max(_referenceResolution, Vector2.One);
        float match = _useAspectRatioBasedCurve
            ? s_matchWidthOrHeightAspectRatioBased.At(Math.Clamp(GameScreen.Width / GameScreen.Height, 0, 1))
            : _matchWidthOrHeight;
        float wrong = UiScaler.ScaleFor(_wrongReferenceResolution, Math.Clamp(_wrongMatchWidthOrHeight, 0, 1));
        float right = UiScaler.ScaleFor(_referenceResolution, Math.Clamp(match, 0, 1));
        float areaHeight = _useSafeAreaExpanding ? SafeAreaProvider.GetSafeAreaRect().YMax : GameScreen.Height;
        float share = areaHeight / GameScreen.Height;

        var rect = (UiRect)Transform;
        rect.LocalScale = new Vector3(right / wrong * share);
        rect.SizeDelta = new Vector2(GameScreen.Width, areaHeight) / right / share;
        rect.AnchorMin = rect.AnchorMax = new Vector2(0.5f, share / 2);
    }
}
