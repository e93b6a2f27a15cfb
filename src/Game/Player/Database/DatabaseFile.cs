using System.Security.Cryptography;
using Engine.Storage;
using Tilewind.Formats.Messages.Database;
using Tilewind.Formats.Wire;

namespace Tilewind.Player.Database;

/// <summary>The database on disk: a <see cref="StoredDatabase"/> followed by its SHA-256 hash.</summary>
/// <remarks>Writes run on a worker, and only the newest content that waits is written.</remarks>
internal sealed class DatabaseFile(string path)
{
    private const int SpareBytes = 4096;

    /// <summary>The file as the last start found it.</summary>
    private readonly string _backupPath = path + ".backup";

    private readonly Lock _fileLock = new();
    private Func<StoredDatabase>? _waiting;

    /// <summary>The length of the last file, which the next one hardly exceeds.</summary>
    private int _length;

    /// <summary>Returns null when there is no file. A damaged file is set aside and counts as missing.</summary>
    /// <remarks>A missing file is replaced by the backup, which each start makes from a sound file.</remarks>
    public StoredDatabase? Read()
    {
        if (LastingFiles.Read(path) is { } bytes)
        {
            if (Decode(bytes) is { } database)
            {
                SafeFile.TryCopy(path, _backupPath);
                return database;
            }

            LastingFiles.SetAside(path);
            EngineLog.Error("The local database is damaged. It was set aside, and its backup or a new one takes its place.");
        }

        return LastingFiles.Read(_backupPath) is { } backup ? Decode(backup) : null;
    }

    /// <summary>What a player has deleted must not come back.</summary>
    public void DeleteBackup() => LastingFiles.Delete(_backupPath);

    /// <param name="content">Runs on the worker, and must not depend on later changes.</param>
    public void WriteInBackground(Func<StoredDatabase> content)
    {
        if (Interlocked.Exchange(ref _waiting, content) is null)
            Background.Run(Flush).Forget();
    }

    /// <summary>Returns when the newest content is on disk, or waits among the <see cref="LastingFiles"/>.</summary>
    public void Flush()
    {
        lock (_fileLock)
        {
            if (Interlocked.Exchange(ref _waiting, null) is not { } content)
                return;

            using var file = new MemoryStream(_length + SpareBytes);
            Proto.Serialize(content(), file);
            file.Write(SHA256.HashData(file.GetBuffer().AsSpan(0, (int)file.Length)));
            _length = (int)file.Length;
            LastingFiles.Write(path, file.ToArray());
        }
    }

    /// <summary>Returns null if the hash does not match.</summary>
    private static StoredDatabase? Decode(byte[] bytes)
    {
        int length = bytes.Length - SHA256.HashSizeInBytes;
        return length > 0 && SHA256.HashData(bytes.AsSpan(0, length)).AsSpan().SequenceEqual(bytes.AsSpan(length))
            ? Proto.Deserialize<StoredDatabase>(bytes[..length])
            : null;
    }
}
