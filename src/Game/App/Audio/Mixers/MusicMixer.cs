/*
 * Builds the mixer for music, which feeds the master mixer's Music group.
 */
namespace Tilewind.App.Audio.Mixers;

[DataAsset("Mixers/Music")]
internal static class MusicMixer
{
    public static SoundMixer Build() => MasterMixer.MakeBelow(MasterMixer.Music, "Music");
}
