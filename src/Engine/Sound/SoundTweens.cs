using Engine.Motion;

namespace Engine.Sound;

/// <summary>Tweens of sounds. Their owner is the source.</summary>
public static class SoundTweens
{
    public static Tween FadeTo(this SoundSource source, float volume, double seconds) =>
        Tweens.Change(() => source.Volume, value => source.Volume = value, volume, seconds, source);
}
