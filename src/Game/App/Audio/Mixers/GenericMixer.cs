namespace Tilewind.App.Audio.Mixers;

/// <summary>The mixer for the sounds of buttons and modals.</summary>
[DataAsset("Mixers/Generic")]
internal static class GenericMixer
{
    public static SoundMixer Build() => MasterMixer.MakeBelow(MasterMixer.Sounds, "Generic");
}
