/*
 * Keeps the path of the audio mixers in one place.
 */
namespace Tilewind.App.Audio;

public static class StonemothAudioConstants
{
    public const string MixersPath = "Audio/Mixers";
}
