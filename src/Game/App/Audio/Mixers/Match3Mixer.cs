namespace Tilewind.App.Audio.Mixers;

/// <summary>The mixer for the sounds of the board.</summary>
[DataAsset("Mixers/Match3")]
internal static class Match3Mixer
{
    public static SoundMixer Build() => MasterMixer.MakeBelow(MasterMixer.Sounds, "Match3");
}
