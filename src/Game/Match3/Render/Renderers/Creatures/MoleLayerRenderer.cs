/*
 * Draws a mole that is out of its hole on layer 1 and hides on layer 2. One look index picks both
 * the skin and the mood, and the mood picks the clips for idling, coming out and hiding. SetLayer
 * compares the new layer with _lastLayer to choose between a transition and plain idling. The hole
 * has a canvas and an animator of its own, kept beneath the figure and triggered along with its
 * destroy clip.
 */
using Engine.Clips;
using Tilewind.App.Audio;
using Tilewind.Core.Extensions;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Creatures;

/// <summary>A mole that looks out of its hole when it is hit, in one of nine looks.</summary>
public sealed class MoleLayerRenderer : DelayedAppearLayerRenderer
{
    private const string MoleBaseDestroy = "Destroy";
    private const int OutLayer = 1;
    /// <summary>
    /// Counts down with the hits: 2 hides, the next hit brings the mole out.
    /// </summary>
    private const int HidingLayer = 2;
    private const int PreviewLook = 2;
    private const float LatestIdleSeconds = 8;

    [Authored]
    internal SkeletonView? _skeleton;

    [Authored]
    internal UiCanvas? _baseCanvas;

    /// <summary>The canvas of the hole, which is drawn beneath the mole.</summary>
    [Authored]
    internal UiCanvas? _moleTileBgCanvas;

    // One clip for each mood: regular, happy and smiling.
    [Authored]
    internal string[] _idleOutAnimNames = ["Idle_2_Regular", "Idle_2_Happy", "Idle_2_Smile"];

    [Authored]
    internal string[] _matchAnimNames = ["Match_Regular", "Match_Happy", "Match_Smile"];

    [Authored]
    internal string[] _hideAnimNames = ["Hide_Regular", "Hide_Happy", "Hide_Smile"];

    [Authored]
    internal string _animLayer2Idle = "Idle_1_MoleIsHiding";

    [Authored]
    internal string _animDestroy = "Destroy";

    [Authored]
    internal string _animAppear = "Appear";

    [Authored]
    internal string _animTapFeedbackLayer1 = "Tap_1_MoleIsHiding";

    [Authored]
    internal string _animTapFeedbackLayer2 = "Tap_2_Idle";

    [Authored]
    internal string[] _skinNames = [];

    [Authored]
    internal string _visitorPreviewStateName = "InfoScreen";

    [Authored]
    internal Animator? _moleBaseAnimator;

    private readonly AwaitedEnd _destroyEnd = new();
    private int _lastLayer;
    private int _skinIndex;

    /// <summary>0 to 8: three skins with three moods each.</summary>
    public int CurrentSkinIndex
    {
        get => _skinIndex;
        set
        {
            _skinIndex = value;
            RefreshSkin();
        }
    }

    /// <summary>
    /// The remainder is the mood and the quotient the skin: look 7 gives mood 1, happy, and skin 2.
    /// The three clip arrays need equal lengths, as this one index serves them all, and the look
    /// must not be negative.
    /// </summary>
    private int Mood => _skinIndex % _matchAnimNames.Length;

    /// <summary>
    /// Any layer but 1, including the 0 after a reset, counts as hiding.
    /// </summary>
    private string CurrentIdle => _lastLayer == OutLayer ? _idleOutAnimNames[Mood] : _animLayer2Idle;

    public override void Init()
    {
        _skeleton?.ClearClips();
        _skeleton?.ShowAtRest();
    }

    public void RefreshSkin()
    {
        if (_skinNames.Length == 0)
            return;

        // Looks 0 to 2 share the first skin. A look beyond the last skin is held at that skin.
        string skin = _skinNames[Math.Clamp(_skinIndex / _matchAnimNames.Length, 0, _skinNames.Length - 1)];
        if (_skeleton?.HasSkin(skin) == true)
            _skeleton.SetSkin(skin);
    }

    public void SetLayer(int layer)
    {
        // Comes before the early return, so an unchanged layer still gets its skin.
        RefreshSkin();
        if (layer == _lastLayer)
            return;

        int previous = _lastLayer;
        // CurrentIdle reads this field, so it has to hold the new layer before a clip is followed
        // by idle.
        _lastLayer = layer;
        if (previous == HidingLayer && layer == OutLayer)
        {
            PlaySoundIfShown("MoleAppear");
            _skeleton.PlayThenIdle(_matchAnimNames[Mood], CurrentIdle);
        }
        else if (previous == OutLayer && layer == HidingLayer)
        {
            _skeleton.PlayThenIdle(_hideAnimNames[Mood], CurrentIdle);
        }
        else
        {
            // A first showing, such as 0 to 1, idles without the sound and clip of coming out.
            _skeleton.Idle(CurrentIdle, LatestIdleSeconds);
        }
    }

    public void PlayDestroy(Action? onDone)
    {
        _destroyEnd.Begin(onDone);
        // The hole breaks through its own animator, but the wait is for the mole's clip.
        _moleBaseAnimator.SafeSetTrigger(MoleBaseDestroy);
        AudioProxy.PlaySound("MoleDestroy");
        _skeleton.PlayToEnd(_animDestroy, _destroyEnd.Come);
    }

    public override void Show()
    {
        if (_moleTileBgCanvas is not null && _baseCanvas is not null)
            _moleTileBgCanvas.Order = _baseCanvas.Order - 1;
    }

    public override void PlayTapFeedback(ITileLayerView? layerView)
    {
        base.PlayTapFeedback(layerView);
        _skeleton.PlayThenIdle(_lastLayer == OutLayer ? _animTapFeedbackLayer1 : _animTapFeedbackLayer2, CurrentIdle);
    }

    public override void PlayPreview()
    {
        Show();
        _skeleton?.Play(CurrentIdle, loops: true);
    }

    public override void PlayVisitorPreview()
    {
        if (_visitorPreviewStateName.Length == 0)
            return;

        Show();
        // Look 2 is the first skin with the smiling mood.
        CurrentSkinIndex = PreviewLook;
        _skeleton?.Play(_visitorPreviewStateName);
    }

    protected override void OnAppearAfterDelayBeforeBaseCall()
    {
        _skeleton?.Play(_matchAnimNames[Mood]);
        _skeleton?.Queue(_animAppear);
        _skeleton?.Queue(CurrentIdle, loops: true);
        _skeleton.IdleOutOfStep(CurrentIdle, LatestIdleSeconds);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _destroyEnd.Come();
        // The next tile's first layer then counts as a first showing, not as a move from the old
        // tile's layer.
        _lastLayer = 0;
    }
}
