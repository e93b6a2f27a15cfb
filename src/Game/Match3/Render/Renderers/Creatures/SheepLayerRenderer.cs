/*
 * Shows a sheep whose level, from 3 down to 1, selects its skin and idle clip. SetViewLevel stores
 * the level and refreshes; PlayHit and the tap feedback then return to the idle clip picked there,
 * so the new level has to be set before its hit is played. PlayDestroy plays the last hit, then
 * moves the sheep sideways in a routine and reports the end through _destroyEnd. Disabling the
 * layer also ends a pending destruction and resets the level.
 */
using System.Collections;
using System.Globalization;
using System.Numerics;
using Engine.Particles;
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Creatures;

/// <summary>A sheep that loses wool with every hit and then runs off the board.</summary>
public sealed class SheepLayerRenderer : HiddenFigureLayerRenderer
{
    private const int MostWool = 3;
    /// <summary>
    /// Columns 0 to 3 send the sheep off to the left, column 4 and beyond to the right.
    /// </summary>
    private const int FirstColumnToTheRight = 4;

    [Authored]
    internal string _idle3Name = "Idle_body_3";

    [Authored]
    internal string _idle2Name = "Idle_body_2";

    [Authored]
    internal string _idle1Name = "Idle_body_1";

    [Authored]
    internal string _hit2Name = "Match_body_2";

    [Authored]
    internal string _hit1Name = "Match_body_3";

    [Authored]
    internal string _hit0Name = "Match_body_4";

    [Authored]
    internal string _destroyLeftName = "Destroy_Left";

    [Authored]
    internal string _destroyRightName = "Destroy_Right";

    [Authored]
    internal string _appearAnimName = "PopOut";

    [Authored]
    internal ParticleEffect? _hitParticles;

    [Authored]
    internal ParticleEffect? _destroyRightParticles;

    [Authored]
    internal ParticleEffect? _destroyLeftParticles;

    /// <summary>Seconds that the sheep takes to run off to the side.</summary>
    [Authored]
    internal float _destroySideMoveDuration = 2.5f;

    /// <summary>How far it has run, by the share of the time.</summary>
    [Authored]
    internal Curve _destroySideMoveCurveX = Curve.Lines((0, 0), (1, 900));

    [Authored]
    internal int _sortingOrderChangeOnDestroy = 10;

    [Authored]
    internal string _tapFeedbackName = "Tap";

    [Authored]
    internal string _previewAnimName = "";

    [Authored]
    internal string _visitorPreviewStateName = "InfoScreen";

    private readonly AwaitedEnd _destroyEnd = new();
    private readonly LiftedFigure _lifted = new();
    private string _currentIdleName = "";
    private int _currentLevel;

    public void SetViewLevel(int level)
    {
        // A level of 0 or less still shows the last stage, and one above 3 shows the full fleece.
        _currentLevel = Math.Clamp(level, 1, MostWool);
        OnRefresh();
    }

    public override void OnRefresh()
    {
        // Runs even while the sheep is hidden, because a hit that forces it to appear needs the
        // idle name.
        PickIdle();
        base.OnRefresh();
        if (!IsHidden)
            _skeleton.Idle(_currentIdleName);
    }

    public void PlayHit()
    {
        // A hit may come before the appear delay is over; the sheep then has to be shown at once.
        if (IsHidden)
            DoAppear();

        _hitParticles?.Play();
        // Level 3 means that no wool is lost yet, so only the particles play.
        if (_currentLevel is not (1 or 2))
            return;

        // The level is the one left after the hit: 2 follows the first hit and 1 the second. The
        // final hit clip belongs to PlayDestroy.
        bool isFirst = _currentLevel == 2;
        AudioProxy.PlaySound(isFirst ? "SheepHitOne" : "SheepHitTwo");
        _skeleton.PlayThenIdle(isFirst ? _hit2Name : _hit1Name, _currentIdleName);
    }

    public void PlayDestroy(Coords coords, Action? onDone)
    {
        _destroyEnd.Begin(onDone);
        // The run needs a routine on an active object, so an inactive sheep reports its end right
        // away.
        if (!ActiveAndEnabled)
        {
            _destroyEnd.Come();
            return;
        }

        _lifted.Lift(SceneObject, _sortingOrderChangeOnDestroy);
        bool isLeft = coords.X < FirstColumnToTheRight;
        // The run waits for as long as the hit clip lasts; without a figure or a clip it starts
        // with no delay.
        float delay = _skeleton?.Play(_hit0Name)?.Seconds ?? 0;
        // Queued behind the hit clip, so the running clip begins about when RunOff starts to move
        // the sheep.
        _skeleton?.Queue(isLeft ? _destroyLeftName : _destroyRightName, loops: true);
        StartRoutine(RunOff(delay, isLeft));
        AudioProxy.PlaySound("SheepDestroy");
    }

    public override void PlayTapFeedback(ITileLayerView? layerView)
    {
        if (_tapFeedbackName.Length == 0)
            base.PlayTapFeedback(layerView);
        else
            _skeleton.PlayThenIdle(_tapFeedbackName, _currentIdleName);
    }

    public override void PlayPreview()
    {
        // The preview gets no SetViewLevel call, so it takes the full fleece itself before the
        // skin is picked.
        _currentLevel = MostWool;
        Show();
        PickIdle();
        _skeleton?.Play(_previewAnimName.Length > 0 ? _previewAnimName : _idle1Name, loops: true);
    }

    public override void PlayVisitorPreview()
    {
        if (_visitorPreviewStateName.Length > 0)
            _skeleton?.Play(_visitorPreviewStateName);
    }

    public override void ResetToDefault()
    {
        _currentIdleName = "";
        _currentLevel = 0;
        // Ends a destruction that was cut short, as its routine may no longer get to do so.
        _destroyEnd.Come();
        base.ResetToDefault();
    }

    /// <summary>
    /// Runs just before DoAppear shows the figure, so the skin and the first clip are already in
    /// place by then.
    /// </summary>
    protected override void OnAppearAfterDelayBeforeBaseCall()
    {
        PickIdle();
        _skeleton?.ShowAtRest();
        _skeleton.PlayThenIdle(_appearAnimName, _currentIdleName);
        // Queues the idle clip once more with a random time of up to 3 seconds, so that
        // neighbouring sheep don't move in step.
        _skeleton.IdleOutOfStep(_currentIdleName);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _lifted.Lower();
        Hide();
        ResetToDefault();
    }

    private void PickIdle()
    {
        _currentIdleName = _currentLevel switch
        {
            MostWool => _idle1Name,
            2 => _idle2Name,
            _ => _idle3Name,
        };
        // Skins are named "1" to "3"; the reset level 0 falls back to "1", matching the default
        // arm above.
        _skeleton?.SetSkin(Math.Max(_currentLevel, 1).ToString(CultureInfo.InvariantCulture));
    }

    private IEnumerator RunOff(float delay, bool isLeft)
    {
        yield return new WaitSeconds(delay);
        // Read once after the delay; each frame sets the place from this start, so no rounding
        // adds up.
        Vector3 start = Transform.LocalPosition;
        (isLeft ? _destroyLeftParticles : _destroyRightParticles)?.Play();
        for (float time = 0; time < _destroySideMoveDuration; time += FrameTime.Delta)
        {
            // The curve gives the distance for the share of time passed: with the default line to
            // 900 over 2.5 seconds, 1.25 seconds give 450, subtracted when running left.
            float way = _destroySideMoveCurveX.At(time / _destroySideMoveDuration);
            Transform.LocalPosition = start with { X = start.X + (isLeft ? -way : way) };
            yield return null;
        }

        _destroyEnd.Come();
    }
}
