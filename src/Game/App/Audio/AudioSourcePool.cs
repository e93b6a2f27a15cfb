using Tilewind.Core.Components;

namespace Tilewind.App.Audio;

/// <summary>Pools the audio sources of short sounds as components on its own object.</summary>
public sealed class AudioSourcePool : QzvComponent
{
    private readonly Stack<SoundSource> _audioSourcesStack = new();

    public void Prewarm(int count)
    {
        for (int i = 0; i < count; i++)
            _audioSourcesStack.Push(SceneObject.Add<SoundSource>());
    }

    public (SoundSource Source, bool CreatedNewSource) Spawn() =>
        _audioSourcesStack.TryPop(out SoundSource? free) ? (free, false) : (SceneObject.Add<SoundSource>(), true);

    public void Release(SoundSource? source)
    {
        if (source.OrNull() is not { } released)
            return;

        released.Clip = null;
        released.IsLooping = false;
        released.Group = null;
        _audioSourcesStack.Push(released);
    }

    /// <summary>Empties the pool. Sources in use are not affected.</summary>
    public void Clear()
    {
        while (_audioSourcesStack.TryPop(out SoundSource? source))
            source.Destroy();
    }
}
