using Engine.Clips;
using Tilewind.Core.Extensions;

namespace Tilewind.Core.Components;

/// <summary>Plays random clips of a figure one after the other, without end.</summary>
public sealed class SkeletonRandomPlayer : QzvComponent
{
    [Authored]
    internal SkeletonView _skeletonView = null!;

    private readonly Dictionary<string, float> _weights = [];
    private ClipRun? _currentTrackEntry;
    private string[] _animNames = [];

    /// <summary>Begins with one of the clips. Weights, if given, belong to the names in their order.</summary>
    public void PlayRandomSequentialMix(string[] names, float[]? weights)
    {
        Unhook();
        _animNames = names;
        _weights.Clear();
        for (int i = 0; i < names.Length && weights is not null; i++)
            _weights.Add(names[i], weights[i]);

        if (!_skeletonView.Enabled)
            return;

        ShowRandom.Seed((int)FrameTime.Now);
        PlayNext();
    }

    /// <summary>The clip that plays runs to its end, and nothing follows.</summary>
    public void StopMetaTrack()
    {
        Unhook();
        _animNames = [];
        _weights.Clear();
    }

    public void ClearTracks() => _skeletonView.ClearClips();

    private void PlayNext()
    {
        string? name = _weights.Count == 0
            ? _animNames.GetRandomItem()
            : _animNames.GetRandomItemByWeight(candidate => _weights.GetValueOrDefault(candidate));

        Unhook();
        _currentTrackEntry = string.IsNullOrEmpty(name) ? null : _skeletonView.Play(name);
        if (_currentTrackEntry is null)
            EngineLog.Error($"Can not find animation {name} in {SceneObject.Name}", this);
        else
            _currentTrackEntry.Completed = _ => PlayNext();
    }

    private void Unhook()
    {
        if (_currentTrackEntry is not null)
            _currentTrackEntry.Completed = null;

        _currentTrackEntry = null;
    }
}
