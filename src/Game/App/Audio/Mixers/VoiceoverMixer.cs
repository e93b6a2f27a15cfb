namespace Tilewind.App.Audio.Mixers;

/// <summary>All voices.</summary>
[DataAsset("Mixers/Voiceover")]
internal static class VoiceoverMixer
{
    public static SoundMixer Build() => MasterMixer.MakeBelow(MasterMixer.Voiceover, "Voiceover");
}
