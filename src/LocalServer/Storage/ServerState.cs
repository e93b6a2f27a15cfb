using System.Buffers;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text.Json;

namespace Tilewind.LocalServer.Storage;

/// <summary>The server's lasting state: named pieces, all in one file, so that a call's changes are written together.</summary>
/// <remarks>
/// A call gets its own copy of each piece that it asks for. Afterwards the copies are compared with what is stored, and the file
/// is written only if one differs. So an object of the state must not be kept beyond the call.
/// Each start makes a backup, which is read if the file is missing or damaged.
/// </remarks>
public sealed class ServerState
{
    public const string FileName = "state.json";
    public const string BackupName = "state.backup.json";
    public const string DamagedPrefix = "damaged-";

    private const char OwnerMark = '@';

    private readonly IServerStore _store;
    private readonly Action<string>? _reportTrouble;
    private readonly Dictionary<string, Copy> _copies = [];
    private readonly HashSet<string> _removed = [];
    private readonly MemoryStream _written = new();
    private Dictionary<string, byte[]>? _stored;

    internal ServerState(IServerStore store, Action<string>? reportTrouble)
    {
        _store = store;
        _reportTrouble = reportTrouble;
    }

    /// <summary>The JSON of each piece. A file that can't be opened fails the call and is tried again by the next.</summary>
    private Dictionary<string, byte[]> Stored => _stored ??= Load();

    /// <summary>Returns state that belongs to no player. It is a new object until something is stored.</summary>
    public T Shared<T>(StateKey<T> key)
        where T : class, new() =>
        Get<T>(key.Name);

    /// <summary>State of one player or group, which is wiped with its owner; a new object until something is stored.</summary>
    public T Of<T>(StateKey<T> key, string ownerId)
        where T : class, new() =>
        Get<T>(key.Name + OwnerMark + ownerId);

    /// <summary>Removes every piece that has this owner.</summary>
    public void Wipe(string ownerId)
    {
        string suffix = OwnerMark + ownerId;
        foreach (string name in Stored.Keys.Concat(_copies.Keys).Where(Owned).ToList())
        {
            _copies.Remove(name);
            _removed.Add(name);
        }

        bool Owned(string name) => name.EndsWith(suffix, StringComparison.Ordinal);
    }

    internal void Commit()
    {
        List<(string Name, byte[] Json)> changes = [];
        foreach ((string name, Copy copy) in _copies)
        {
            ReadOnlySpan<byte> json = Write(copy.Value);
            if (!json.SequenceEqual(copy.Before))
                changes.Add((name, json.ToArray()));
        }

        if (changes.Count == 0 && !_removed.Any(name => Stored.ContainsKey(name)))
            return;

        Dictionary<string, byte[]> next = Stored.Where(piece => !_removed.Contains(piece.Key)).ToDictionary();
        foreach ((string name, byte[] json) in changes)
            next[name] = json;

        _store.Write(FileName, Compose(next));

        // What a player has deleted must not come back.
        if (_removed.Count > 0)
            _store.Delete(BackupName);

        _stored = next;
    }

    internal void Discard()
    {
        _copies.Clear();
        _removed.Clear();
    }

    private static byte[] Compose(Dictionary<string, byte[]> pieces)
    {
        const int marks = 4; // Two quotes, a colon, and a comma or brace.
        int length = pieces.Sum(static piece => piece.Key.Length + piece.Value.Length + marks);
        var file = new ArrayBufferWriter<byte>(length + marks);
        using (var writer = new Utf8JsonWriter(file))
        {
            writer.WriteStartObject();
            foreach ((string name, byte[] json) in pieces)
            {
                writer.WritePropertyName(name);
                writer.WriteRawValue(json, skipInputValidation: true);
            }

            writer.WriteEndObject();
        }

        return file.WrittenSpan.ToArray();
    }

    /// <summary>The JSON of a value, which is valid until the next call. Most calls only compare it.</summary>
    private ReadOnlySpan<byte> Write(object value)
    {
        _written.SetLength(0);
        JsonSerializer.Serialize(_written, value, ServerJson.Options);
        return _written.GetBuffer().AsSpan(0, (int)_written.Length);
    }

    private T Get<T>(string name)
        where T : class, new()
    {
        if (_copies.TryGetValue(name, out Copy? copy))
            return (T)copy.Value;

        T value = (_removed.Contains(name) ? null : Read<T>(name)) ?? new T();
        ReadOnlySpan<byte> json = Write(value);
        byte[]? stored = Stored.GetValueOrDefault(name);
        _copies[name] = new Copy(value, json.SequenceEqual(stored) ? stored! : json.ToArray());
        return value;
    }

    private T? Read<T>(string name)
        where T : class
    {
        try
        {
            return Stored.TryGetValue(name, out byte[]? json) ? JsonSerializer.Deserialize<T>(json, ServerJson.Options) : null;
        }
        catch (JsonException)
        {
            SetAside(Compose(Stored), $"Its piece '{name}' is damaged and begins anew");
            Stored.Remove(name);
            return null;
        }
    }

    private Dictionary<string, byte[]> Load()
    {
        if (_store.Read(FileName) is { } file)
        {
            if (Split(file) is { } pieces)
            {
                _store.Write(BackupName, file);
                return pieces;
            }

            SetAside(file, "It is damaged, and its backup or a new one takes its place");
            _store.Delete(FileName);
        }

        return (_store.Read(BackupName) is { } backup ? Split(backup) : null) ?? [];
    }

    /// <summary>Returns the JSON of each piece in a file, or null if the file is damaged.</summary>
    private static Dictionary<string, byte[]>? Split(byte[] file)
    {
        try
        {
            using var document = JsonDocument.Parse(file, new JsonDocumentOptions { AllowDuplicateProperties = false });
            return document.RootElement.EnumerateObject()
                .ToDictionary(static piece => piece.Name, static piece => JsonMarshal.GetRawUtf8Value(piece.Value).ToArray());
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException)
        {
            return null;
        }
    }

    private void SetAside(byte[] file, string reason)
    {
        string name = $"{DamagedPrefix}{Convert.ToHexStringLower(SHA256.HashData(file), 0, 4)}.json";
        _store.Write(name, file);
        _reportTrouble?.Invoke($"The local server's state was set aside as {name}. {reason}.");
    }

    private sealed record Copy(object Value, byte[] Before);
}
