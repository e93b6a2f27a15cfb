using Engine.Storage;
using MessagePack;
using Tilewind.Core.Serialization;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels;

namespace Tilewind.Player;

/// <summary>Settings of this machine, and the result of the level that was played last.</summary>
public static class PlayerProfileLocal
{
    public const string TutorialEnabled = "TutorialEnabled";
    public const string NarrativeEnabled = "NarrativeEnabled";

    private static readonly ProcessValue<Cache> s_cache = ProcessValue<Cache>.MadeBy(static () => new Cache(null));

    /// <summary>Null before the game has a player.</summary>
    public static PBPlayer? Player => s_cache.Value.PlayerManager?.Player?.PlayerDO;

    public static bool IsInitialized() => Player is not null;

    public static void SetupPlayerManager(IPlayerManager playerManager) => s_cache.Value = new Cache(playerManager);

    public static bool IsTutorialEnabled() =>
        s_cache.Value.IsTutorialEnabled ??= Preferences.GetBool(TutorialEnabled, missing: true);

    public static void SetTutorialEnabled(bool on)
    {
        Preferences.Set(TutorialEnabled, on);
        Preferences.Save();
        s_cache.Value.IsTutorialEnabled = on;
    }

    public static bool IsNarrativeEnabled() =>
        s_cache.Value.IsNarrativeEnabled ??= Preferences.GetBool(NarrativeEnabled, missing: true);

    public static void SetNarrativeEnabled(bool on)
    {
        Preferences.Set(NarrativeEnabled, on);
        Preferences.Save();
        s_cache.Value.IsNarrativeEnabled = on;
    }

    /// <summary>An empty record if there is none or it can't be read.</summary>
    public static LastLevelPlayedData GetLastLevelPlayedData() => DeserializeAndCache(Player?.LastLevelPlayedData);

    /// <summary>Reads the record on a worker, unless it is known already.</summary>
    public static async Task<LastLevelPlayedData> GetLastLevelPlayedDataAsync()
    {
        string? text = Player?.LastLevelPlayedData;
        if (FindCached(text) is { } cached)
            return cached;

        LastLevelPlayedData? decoded = await Background.Run(() => Decode(text));

        // Meanwhile, another level may have ended, or another call may have read the same text.
        return Player?.LastLevelPlayedData == text && FindCached(text) is null ? Keep(text, decoded) : GetLastLevelPlayedData();
    }

    public static void SetLastLevelPlayedData(LastLevelPlayedData data)
    {
        string text = Convert.ToBase64String(MessagePackSerializer.Serialize(data));
        if (Player is { } player)
            player.LastLevelPlayedData = text;

        (s_cache.Value.Text, s_cache.Value.Data) = (text, data);
    }

    private static LastLevelPlayedData DeserializeAndCache(string? text) => FindCached(text) ?? Keep(text, Decode(text));

    private static LastLevelPlayedData? FindCached(string? text) => s_cache.Value.Text == text ? s_cache.Value.Data : null;

    /// <summary>Returns null if the text is not Base64, and an empty record if its content can't be read.</summary>
    private static LastLevelPlayedData? Decode(string? text)
    {
        if (text is null || ProtobufSerializer.FromBase64(text) is not { } bytes)
            return null;

        try
        {
            return MessagePackSerializer.Deserialize<LastLevelPlayedData?>(bytes) ?? new LastLevelPlayedData();
        }
        catch (MessagePackSerializationException)
        {
            return new LastLevelPlayedData();
        }
    }

    private static LastLevelPlayedData Keep(string? text, LastLevelPlayedData? decoded)
    {
        if (decoded is not null)
        {
            SetLastLevelPlayedData(decoded);
            return decoded;
        }

        // An unreadable value is left alone until the next level ends.
        var empty = new LastLevelPlayedData();
        (s_cache.Value.Text, s_cache.Value.Data) = (text, empty);
        return empty;
    }

    private sealed class Cache(IPlayerManager? playerManager)
    {
        public IPlayerManager? PlayerManager { get; } = playerManager;

        public bool? IsTutorialEnabled { get; set; }

        public bool? IsNarrativeEnabled { get; set; }

        /// <summary>The text that <see cref="Data"/> was parsed from.</summary>
        public string? Text { get; set; }

        public LastLevelPlayedData? Data { get; set; }
    }
}
