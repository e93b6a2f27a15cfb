namespace Tilewind.App.Audio.Mixers;

/// <summary>All other short sounds.</summary>
[DataAsset("Mixers/Sounds")]
internal static class SoundsMixer
{
    public static SoundMixer Build() => MasterMixer.MakeBelow(MasterMixer.Sounds, "Sounds");
}
