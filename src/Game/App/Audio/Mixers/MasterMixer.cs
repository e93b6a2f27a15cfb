namespace Tilewind.App.Audio.Mixers;

/// <summary>The mixer that all audio passes through. The player's settings switch its three groups.</summary>
[DataAsset(Asset)]
internal static class MasterMixer
{
    public const string Music = "Music";
    public const string Sounds = "Sounds";
    public const string Voiceover = "Voiceover";

    private const string Asset = "Mixers/" + AudioConstants.MasterMixerName;

    public static SoundMixer Build()
    {
        var mixer = new SoundMixer(AudioConstants.MasterMixerName);
        mixer.NameMaster(AudioConstants.Volume);
        mixer.AddGroup(Music, AudioConstants.MusicVolumeParam);
        mixer.AddGroup(Sounds, AudioConstants.SoundsVolumeParam);
        mixer.AddGroup(Voiceover, AudioConstants.VOVolumeParam);
        return mixer;
    }

    /// <summary>Creates a mixer whose output goes into one of the master groups.</summary>
    public static SoundMixer MakeBelow(string group, string name)
    {
        SoundMixer master = DataAssets.Get<SoundMixer>(Asset)!;
        var mixer = new SoundMixer(name, master.FindGroups("Master/" + group)[0]);
        mixer.NameMaster(AudioConstants.Volume);
        return mixer;
    }
}
