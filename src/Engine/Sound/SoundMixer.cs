namespace Engine.Sound;

/// <summary>A named set of groups, some of whose volumes can be changed by name.</summary>
public sealed class SoundMixer
{
    private readonly List<MixerGroup> _groups = [];
    private readonly Dictionary<string, MixerGroup> _values = [];

    /// <summary>Every mixer has a group "Master"; all others lie below it.</summary>
    public SoundMixer(string name, MixerGroup? parent = null)
    {
        Name = name;
        Master = new MixerGroup("Master", parent);
        _groups.Add(Master);
    }

    public string Name { get; }

    public MixerGroup Master { get; }

    /// <summary>Adds a group, whose volume can then be changed under a name.</summary>
    public MixerGroup AddGroup(string name, string? valueName = null)
    {
        var group = new MixerGroup(name, Master);
        _groups.Add(group);
        if (valueName is not null)
            _values[valueName] = group;

        return group;
    }

    /// <summary>Lets the volume of the whole mixer be changed under a name.</summary>
    public void NameMaster(string valueName) => _values[valueName] = Master;

    /// <summary>The groups whose path, such as "Master/Music", contains the given one.</summary>
    public IReadOnlyList<MixerGroup> FindGroups(string path) =>
        _groups.FindAll(group => PathOf(group).Contains(path, StringComparison.Ordinal));

    /// <summary>Sets a named volume in decibels; false when there is no such name.</summary>
    public bool SetValue(string valueName, float decibels)
    {
        if (!_values.TryGetValue(valueName, out MixerGroup? group))
            return false;

        group.Decibels = decibels;
        return true;
    }

    public bool TryGetValue(string valueName, out float decibels)
    {
        bool isNamed = _values.TryGetValue(valueName, out MixerGroup? group);
        decibels = group?.Decibels ?? 0;
        return isNamed;
    }

    private string PathOf(MixerGroup group) => ReferenceEquals(group, Master) ? "Master" : "Master/" + group.Name;
}
