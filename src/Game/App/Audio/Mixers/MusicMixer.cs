namespace Tilewind.App.Audio.Mixers;

/// <summary>All music.</summary>
[DataAsset("Mixers/Music")]
internal static class MusicMixer
{
    public static SoundMixer Build() => MasterMixer.MakeBelow(MasterMixer.Music, "Music");
}
