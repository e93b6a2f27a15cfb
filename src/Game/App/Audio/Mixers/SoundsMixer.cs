namespace Tilewind.App.Audio.Mixers;

/// <summary>The mixer for short sounds that belong to no other mixer.</summary>
[DataAsset("Mixers/Sounds")]
internal static class SoundsMixer
{
    public static SoundMixer Build() => MasterMixer.MakeBelow(MasterMixer.Sounds, "Sounds");
}
