using System.Buffers.Binary;
using Engine.Loop;
using Engine.Sound;
using Microsoft.Xna.Framework.Audio;

namespace Engine.Desktop.Sound;

/// <summary>Plays a long clip from its file, so that only a few seconds of it are in memory.</summary>
internal sealed class SoundStream : IDisposable
{
    private const int ChannelsField = 22;
    private const int RateField = 24;
    private const int HeaderBytes = 44;

    /// <summary>About 1.5 seconds of music. The array stays small enough for the ordinary heap.</summary>
    private const int PartBytes = 64 << 10;

    /// <summary>Together they outlast any hold-up of the main thread, which passes them on.</summary>
    private const int QueuedParts = 3;

    private readonly SoundClip _clip;
    private readonly Stream _file;
    private readonly bool _isLooping;
    private readonly byte[] _part = new byte[PartBytes];
    private Task<int> _reading;

    private SoundStream(SoundClip clip, Stream file, bool isLooping)
    {
        _clip = clip;
        _file = file;
        _isLooping = isLooping;
        Span<byte> header = stackalloc byte[HeaderBytes];
        file.ReadExactly(header);
        Instance = new DynamicSoundEffectInstance(
            BinaryPrimitives.ReadInt32LittleEndian(header[RateField..]),
            (AudioChannels)BinaryPrimitives.ReadInt16LittleEndian(header[ChannelsField..]));
        _reading = Task.FromResult(ReadPart());
    }

    public DynamicSoundEffectInstance Instance { get; }

    /// <summary>Whether the clip has been played to its end.</summary>
    public bool IsOver { get; private set; }

    /// <summary>Opens the clip and reads its beginning; null after a failure, which is logged. Any thread may call it.</summary>
    public static SoundStream? TryOpen(SoundClip clip, bool isLooping)
    {
        try
        {
            return new SoundStream(clip, clip.Open(), isLooping);
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure, clip.Name);
            return null;
        }
    }

    /// <summary>Passes on what has been read, and lets a worker read on. Call it in every frame.</summary>
    public void Feed()
    {
        while (_reading.IsCompleted && Instance.PendingBufferCount < QueuedParts)
        {
            int count = _reading.Result;
            if (count == 0)
            {
                IsOver = Instance.PendingBufferCount == 0;
                return;
            }

            Instance.SubmitBuffer(_part, 0, count);
            _reading = Task.Run(ReadPart);
        }
    }

    public void Dispose()
    {
        Instance.Dispose();
        _reading.ContinueWith(_ => _file.Dispose(), TaskScheduler.Default);
    }

    /// <summary>Fills the part, at the end of a looping clip with its beginning. Returns 0 when nothing is left.</summary>
    private int ReadPart()
    {
        try
        {
            int count = _file.ReadAtLeast(_part, PartBytes, throwOnEndOfStream: false);
            if (count < PartBytes && _isLooping)
            {
                _file.Position = HeaderBytes;
                count += _file.ReadAtLeast(_part.AsSpan(count), PartBytes - count, throwOnEndOfStream: false);
            }

            return count;
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure, _clip.Name);
            return 0;
        }
    }
}
