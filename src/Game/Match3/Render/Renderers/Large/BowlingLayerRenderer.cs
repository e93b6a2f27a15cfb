using System.Globalization;
using Engine.Clips;

namespace Tilewind.Match3.Render.Renderers.Large;

/// <summary>Six pins behind a curtain, which opens before the first one falls.</summary>
public sealed class BowlingLayerRenderer : BoxLayerRenderer
{
    private const int PinCount = 6;
    private const string OpenCurtain = "OpenCurtain";
    private const string ClosedCurtain = "Closed";
    private const string ShakePins = "ShakePins";

    [Authored]
    internal SkeletonView? _curtain;

    /// <summary>The figure of the pins. Each skin is named after the number of pins that stand.</summary>
    [Authored]
    internal SkeletonView? _pins;

    /// <summary>Hidden while the box breaks.</summary>
    [Authored]
    internal List<SceneObject> _turnOffOnDestroy = [];

    /// <summary>Seconds that the effect of a falling pin lasts.</summary>
    [Authored]
    internal float _destroyPinFXDuration = 1;

    private int _idlePins;
    private bool _isShakeAnimationPlaying;

    public event Action? OnCurtainOpened;

    public float DestroyPinFXDuration => _destroyPinFXDuration;

    public override void InitialSetup()
    {
        base.InitialSetup();
        _isShakeAnimationPlaying = false;
        _curtain?.Play(ClosedCurtain);
        ShowPins(PinCount);
    }

    /// <summary>Shows the pins that the box begins with.</summary>
    public void ShowPins(int count)
    {
        _idlePins = count;
        _pins?.SetSkin(count.ToString(CultureInfo.InvariantCulture));
    }

    public void PlayCurtainOpening() => _curtain.PlayToEnd(OpenCurtain, () => OnCurtainOpened?.Invoke());

    public void PlayHit()
    {
        if (_idlePins == 0)
            return;

        if (!_isShakeAnimationPlaying)
        {
            _isShakeAnimationPlaying = true;
            _pins.PlayToEnd(ShakePins, () => _isShakeAnimationPlaying = false);
        }

        ShowPins(_idlePins - 1);
    }

    public override void Show()
    {
        _turnOffOnDestroy.ForEach(static part => part.SetActive(true));
        base.Show();
    }

    protected override void OnAppearAfterDelayBeforeBaseCall() => SceneObject.SetActive(true);

    protected override void BeginDestroy() => _turnOffOnDestroy.ForEach(static part => part.SetActive(false));
}
