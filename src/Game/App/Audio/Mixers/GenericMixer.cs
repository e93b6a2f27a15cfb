namespace Tilewind.App.Audio.Mixers;

/// <summary>Sounds of buttons and windows.</summary>
[DataAsset("Mixers/Generic")]
internal static class GenericMixer
{
    public static SoundMixer Build() => MasterMixer.MakeBelow(MasterMixer.Sounds, "Generic");
}
