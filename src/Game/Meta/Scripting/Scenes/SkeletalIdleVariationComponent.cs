using Engine.Clips;
using Tilewind.App.Logging;
using Tilewind.Core.Components;
using Tilewind.Core.Numbers;

namespace Tilewind.Meta.Scripting.Scenes;

/// <summary>Now and then lets a figure play one of its secondary idle clips between two loops of its main one.</summary>
/// <remarks>
/// While enabled it cycles: wait for a looping clip and a random time, wait for the end of that loop, play a secondary clip once,
/// return to the loop. Disabling stops the cycle wherever it is and leaves the playing clip alone.
/// </remarks>
public sealed class SkeletalIdleVariationComponent : QzvComponent
{
    /// <summary>The figure; the one on the same scene object unless it is set.</summary>
    [Authored]
    internal SkeletonView? _skeleton;

    /// <summary>The names of the secondary idle clips begin with this.</summary>
    [Authored]
    internal string _secondaryIdleFolderName = "secondary idle";

    /// <summary>Range of the wait before a variation, in seconds.</summary>
    [Authored]
    internal Interval _interval = new(3, 5);

    [Authored]
    internal int _track;

    [Authored]
    internal int _timeScale = 1;

    private List<Clip> _secondaryAnimations = [];
    private ClipRun? _currentTrackEntry;
    private string? _mainAnimation;

    public void SetTimeScale(ClipRun trackEntry) => trackEntry.Speed = _timeScale;

    protected override void OnCreated()
    {
        _skeleton ??= SceneObject.Get<SkeletonView>();
        IEnumerable<Clip> clips = _skeleton?.Rig?.Clips.Authored ?? [];
        _secondaryAnimations = [.. clips.Where(clip => clip.Name.StartsWith(_secondaryIdleFolderName, StringComparison.Ordinal))];
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (_secondaryAnimations.Count > 0)
            ScheduleVariation().ForgetLogged(LogCat.Flow);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Watch(null);
        _mainAnimation = null;
    }

    protected override void OnDestroyed() => _secondaryAnimations.Clear();

    private async Task ScheduleVariation()
    {
        CancellationToken active = ActiveToken;
        SkeletonView figure = _skeleton!;
        await Frames.Until(() => figure.PlayingOn(_track) is { Loops: true }, active);
        await Frames.Delay(ShowRandom.Between(_interval.Min, _interval.Max), active);
        ClipRun main = figure.PlayingOn(_track)
            ?? throw new InvalidOperationException($"{Name} plays nothing on track {_track} to vary");
        _mainAnimation = main.Name;
        SetTimeScale(main);
        Watch(main);
    }

    private void OnCompleted(ClipRun run)
    {
        if (run.Name == _mainAnimation)
        {
            Clip secondary = _secondaryAnimations[ShowRandom.Between(0, _secondaryAnimations.Count)];
            Watch(_skeleton!.Play(secondary.Name, loops: false, _track));
            return;
        }

        Watch(null);
        _skeleton!.Play(_mainAnimation!, loops: true, _track);
        ScheduleVariation().ForgetLogged(LogCat.Flow);
    }

    private void Watch(ClipRun? run)
    {
        _currentTrackEntry?.Completed -= OnCompleted;
        _currentTrackEntry = run;
        _currentTrackEntry?.Completed += OnCompleted;
    }
}
