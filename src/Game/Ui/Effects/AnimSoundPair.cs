namespace Tilewind.Ui.Effects;

/// <summary>A sound that plays with an animation.</summary>
[AuthoredRecord]
public sealed class AnimSoundPair
{
    [field: Authored]
    public string AnimName { get; set; } = "";

    [field: Authored]
    public string SoundId { get; set; } = "";
}
