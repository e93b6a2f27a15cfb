using System.IO.Compression;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Tilewind.Formats.Messages.Rpc.Accounts;
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Wire;
using Tilewind.LocalServer.Players;
using Tilewind.LocalServer.Storage;

namespace Tilewind.LocalServer.Features;

/// <summary>Keeps each player's uploaded save, and the gifts that an operator has granted.</summary>
/// <remarks>
/// A client replaces its own save with any copy that it is sent. So a copy goes out only when it is further on than the client's
/// game, or when the client switches accounts.
/// </remarks>
public sealed class Progress : ServerFeature
{
    private const int LargestSaveBytes = 16 << 20;

    private static readonly StateKey<Save> s_save = new("save");
    private static readonly StateKey<Gifts> s_gifts = new("adminGifts");

    public Save SaveOf(string profileId) => State.Of(s_save, profileId);

    /// <summary>Forgets the stored save, so that a client with less progress keeps its own.</summary>
    public void DropSave(string profileId)
    {
        Save save = SaveOf(profileId);
        (save.GameData, save.MaxLevel) = (null, 0);
    }

    /// <summary>The running totals of a player's gifts. Add to them; the client pays out each increase once.</summary>
    public Gifts GiftsOf(string profileId) => State.Of(s_gifts, profileId);

    internal bool IsAhead(Account player, int clientMaxLevel) => SaveOf(player.Id).MaxLevel > clientMaxLevel;

    protected internal override void Register(Routes routes)
    {
        routes.Script("/progress/SaveProgress", SaveProgress);
        routes.Script("ResetProgress", call => Wipe(call, keepsAccount: true));
        routes.Script("DeleteProgress", call => Wipe(call, keepsAccount: false));
        routes.Command<SaveGame>(SaveByCommand);
        routes.Command<FetchAdminGifts>((call, message) => message.AdminGifts = GiftsOf(call.Player.Id).Totals);
    }

    protected internal override void AddToSignIn(Account player, IDictionary<string, object?> answer)
    {
        answer["AdminGifts"] = GiftsOf(player.Id).Totals;
        answer["AdminGiftData"] = GiftsOf(player.Id).Texts;
    }

    private static byte[] Inflate(string gameData)
    {
        try
        {
            using var deflated = new DeflateStream(
                new MemoryStream(Convert.FromBase64String(gameData)), CompressionMode.Decompress);
            using var save = new MemoryStream();
            byte[] buffer = new byte[1 << 14];
            while (deflated.Read(buffer) is var count and > 0)
            {
                Refusal.Unless(save.Length + count <= LargestSaveBytes, Reason.BadInput, "The save is too large");
                save.Write(buffer, 0, count);
            }

            return save.ToArray();
        }
        catch (Exception failure) when (failure is FormatException or InvalidDataException)
        {
            throw new Refusal(Reason.BadInput, "The save is damaged");
        }
    }

    private static string Deflate(byte[] save)
    {
        using var deflated = new MemoryStream();
        using (var deflater = new DeflateStream(deflated, CompressionMode.Compress))
            deflater.Write(save);

        return Convert.ToBase64String(deflated.ToArray());
    }

    private static PBPlayer Decode(byte[] save)
    {
        try
        {
            return Proto.Deserialize<PBPlayer>(save);
        }
        catch (InvalidMessageException)
        {
            throw new Refusal(Reason.BadInput, "The save is damaged");
        }
    }

    private object SaveProgress(ServerCall call)
    {
        Account player = call.Player;
        Upload? upload = call.Optional<Upload>("Progress");
        string? copy = null;
        if (upload is { GameData.Length: > 0 } && IsNewest(call))
        {
            // A damaged upload is refused.
            Decode(Inflate(upload.GameData));
            copy = Store(player, upload.GameData, upload.PlayerProgress?.MaxLevel ?? 0);
        }

        Dictionary<string, object?>? update = null;
        if (call.Optional<JsonObject>("Profile") is { } map)
        {
            Accounts.StoreProfile(player, map, isBehind: copy is not null);
            update = [];
            foreach (ServerFeature feature in World.Features)
                feature.AddToProfileUpdate(player, update);
        }

        Gifts gifts = GiftsOf(player.Id);
        return new
        {
            SaveGame = copy is null && gifts.Totals.Count == 0
                ? null
                : new { GameData = copy, AdminGifts = gifts.Totals, AdminGiftData = gifts.Texts },
            UpdateProfile = update,
        };
    }

    private void SaveByCommand(ServerCall call, SaveGame message)
    {
        Refusal.Unless(message.Data is not null, Reason.BadInput, "There is no save");
        PBPlayer save = Decode(message.Data);
        int maxLevel = (save.LevelStates?.Count(static level => level.Stage > 0) ?? 0)
            + (save.RemovedLevelStatesIdsList?.Count ?? 0);
        if (message.IntentionalForceSave)
            DropSave(call.Player.Id);

        string? copy = Store(call.Player, Deflate(message.Data), maxLevel);
        message.Data = null;
        message.ServerData = copy is null ? null : Decode(Inflate(copy));
        message.UpdatedSaveNumber = message.SaveNumber;
        message.UpdatedSaveCreationTimestamp = message.ClientSaveGameCreationTimeStamp;
    }

    /// <summary>Returns whether no later upload of the session has come before this one, and remembers it if so.</summary>
    /// <remarks>
    /// An upload that was overtaken says nothing about the client's game as it is now. The client's clock can't tell: once it has
    /// been ahead, all that is played after its correction would seem old.
    /// </remarks>
    private static bool IsNewest(ServerCall call)
    {
        Session session = call.Session!;
        if (call.PacketId < session.SavePacketId)
            return false;

        session.SavePacketId = call.PacketId;
        return true;
    }

    /// <summary>Keeps an upload, unless it is behind. Returns the stored save if the client must take it.</summary>
    private string? Store(Account player, string gameData, int maxLevel)
    {
        Save save = SaveOf(player.Id);
        if (IsAhead(player, maxLevel))
            return save.GameData;

        (save.GameData, save.MaxLevel) = (gameData, maxLevel);
        player.LastActivity = (long)World.Now;
        return null;
    }

    private object? Wipe(ServerCall call, bool keepsAccount)
    {
        Feature<Accounts>().Wipe(call.Player, keepsAccount);
        return null;
    }

    /// <summary>A stored save.</summary>
    public sealed class Save
    {
        /// <summary>Base64 of the deflated message; null when nothing has been uploaded.</summary>
        public string? GameData { get; set; }

        public int MaxLevel { get; set; }
    }

    /// <summary>The total that an operator has granted a player.</summary>
    public sealed class Gifts
    {
        public Dictionary<string, int> Totals { get; set; } = [];

        /// <summary>Null for the client's own texts.</summary>
        public GiftTexts? Texts { get; set; }

        public void Add(string reward, int amount) => Totals[reward] = Totals.GetValueOrDefault(reward) + amount;
    }

    public sealed record GiftTexts(
        [property: JsonPropertyName("title")] string? Title,
        [property: JsonPropertyName("message")] string? Message,
        [property: JsonPropertyName("rewardTitle")] string? RewardTitle);

    internal sealed record Reached(int MaxLevel);

    private sealed record Upload(Reached? PlayerProgress, string? GameData);
}
