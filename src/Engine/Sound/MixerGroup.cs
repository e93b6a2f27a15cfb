namespace Engine.Sound;

/// <summary>A group of sounds with a common volume.</summary>
public sealed class MixerGroup(string name, MixerGroup? parent = null)
{
    /// <summary>The volume at and below which a group is silent.</summary>
    public const float SilentDecibels = -80;

    private float _decibels;
    private float _ownVolume = 1;

    public string Name { get; } = name;

    /// <summary>0 leaves the sounds as they are.</summary>
    public float Decibels
    {
        get => _decibels;
        set
        {
            _decibels = value;
            _ownVolume = value <= SilentDecibels ? 0 : MathF.Pow(10, value / 20);
        }
    }

    /// <summary>The factor for every sound of the group, its parents' included.</summary>
    public float Volume => parent is null ? _ownVolume : _ownVolume * parent.Volume;
}
