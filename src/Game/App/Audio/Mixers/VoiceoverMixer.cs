/*
 * Builds the mixer for voice-overs, which feeds the master mixer's Voiceover group.
 */
namespace Tilewind.App.Audio.Mixers;

[DataAsset("Mixers/Voiceover")]
internal static class VoiceoverMixer
{
    public static SoundMixer Build() => MasterMixer.MakeBelow(MasterMixer.Voiceover, "Voiceover");
}
