/*
 * Maps sound ids to clips and to the mixer groups that control their volume. Contexts add and
 * remove their ids as a group, and AddContext finds the mixer by the context's mixer name among
 * those given at construction. Missing contexts, unknown mixers and duplicate ids are logged and
 * skipped instead of thrown, and failed lookups return null, so callers have to check for it.
 */
using Tilewind.Core.Extensions;

namespace Tilewind.App.Audio;

/// <summary>Finds sounds by their ids.</summary>
public sealed class AudioSettings(IReadOnlyDictionary<string, SoundMixer> mixers)
{
    private readonly OrderedDictionary<string, AudioClipInfo> _clipInfoMap = [];
    /// <summary>
    /// A copy, so later changes to the dictionary passed in have no effect here.
    /// </summary>
    private readonly Dictionary<string, SoundMixer> _mixersDict = new(mixers);

    /// <summary>Adds all sounds of the context; where an id is taken, the first sound stays.</summary>
    public void AddContext(AudioContextSettings? settings)
    {
        if (settings is null)
        {
            EngineLog.Error("AudioContextSettings is null");
            return;
        }

        if (string.IsNullOrWhiteSpace(settings.MixerName))
        {
            EngineLog.Error("MixerName is null or empty for AudioContextSettings");
            return;
        }

        if (!_mixersDict.TryGetValue(settings.MixerName, out SoundMixer? mixer))
        {
            EngineLog.Error($"Mixer {settings.MixerName} not found");
            return;
        }

        // The clips share the mixer's master group. A null Clip is stored as well, so an id that
        // is found can still have no sound.
        foreach (AudioClipData clip in settings.Clips)
            AddClipInfo(clip.Id, new AudioClipInfo(clip.Clip, mixer.Master));
    }

    public void AddExternalContext(AudioContextSettings? settings) => AddContext(settings);

    public void AddClipInfo(string key, AudioClipInfo info)
    {
        if (!_clipInfoMap.TryAdd(key, info))
            EngineLog.Error($"AudioSettings duplicate key error for {key}");
    }

    /// <summary>Removes all ids of the context, including those that another context added.</summary>
    public void RemoveExternalContext(AudioContextSettings? settings)
    {
        if (settings is null)
        {
            EngineLog.Error("AudioContextSettings is null");
            return;
        }

        // Ids that are not in the map are passed over silently.
        foreach (AudioClipData clip in settings.Clips)
            _clipInfoMap.Remove(clip.Id);
    }

    public AudioClipInfo? GetClipInfo(string key)
    {
        if (_clipInfoMap.TryGetValue(key, out AudioClipInfo? info))
            return info;

        EngineLog.Error($"Clip info of key {key} is not found");
        return null;
    }

    /// <summary>Returns a random id with this prefix, or null if there is none.</summary>
    public string? GetRandomKeyStartingWith(string startingWith)
    {
        // Ordinal comparison makes the prefix case-sensitive: "tap" matches tap1 but not Tap2.
        string? key = _clipInfoMap.Keys.Where(key => key.StartsWith(startingWith, StringComparison.Ordinal)).GetRandomItem();
        if (key is null)
            EngineLog.Error($"Clip keys starting with {startingWith} are not found");

        return key;
    }

    /// <summary>
    /// The mixers stay, so contexts can be added again afterwards.
    /// </summary>
    public void Clear() => _clipInfoMap.Clear();
}
