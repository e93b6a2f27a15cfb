using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;
using Tilewind.Core.Serialization;
using Tilewind.DevTools.Journeys;
using Tilewind.Formats.Messages.Database;
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Wire;
using Tilewind.Player.Database;
using Tilewind.Player.Database.Records;
using Tilewind.Player.Saving;

namespace Tilewind.DevTools.Interruptions;

/// <summary>The content of the data folder at one moment of a journey.</summary>
/// <param name="Time">The game's clock at that moment.</param>
/// <param name="View">The modal or screen on top.</param>
/// <param name="Files">The content of each file by its path in the folder.</param>
internal sealed partial record DiskState(DateTimeOffset Time, string View, IReadOnlyDictionary<string, byte[]> Files)
{
    public static DiskState Read(Journey journey, string view = "") => new(
        journey.Now,
        view,
        Directory.GetFiles(journey.DataFolder, "*", SearchOption.AllDirectories)
            .ToDictionary(file => Path.GetRelativePath(journey.DataFolder, file), File.ReadAllBytes));

    /// <summary>Returns the same text for two states that differ in nothing but times, signatures and statistics.</summary>
    public string Summarise()
    {
        var text = new StringBuilder();
        foreach (string save in (string[])[LocalGameSave.GetFilename(), LocalGameSave.GetTempFilename()])
        {
            if (!Files.TryGetValue(Path.GetFileName(save), out byte[]? bytes))
                continue;

            PBPlayer player = new ProtobufSerializer().DeserializeBytes<PBPlayer, GameSerializer>(bytes)!;
            player.SaveNumber = 0;
            text.AppendLine(JsonSerializer.Serialize(player));
        }

        foreach (string json in Files.Keys.Where(static name => name.EndsWith(".json", StringComparison.Ordinal)).Order())
            text.AppendLine(Encoding.UTF8.GetString(Files[json]));

        return Noise().Replace(text.ToString(), "#") + FindProfileOwner();
    }

    /// <summary>Returns the user id of the stored profile, or null if there is none.</summary>
    private string? FindProfileOwner()
    {
        if (!Files.TryGetValue(LocalDatabase.FileName, out byte[]? bytes))
            return null;

        var database = Proto.Deserialize<StoredDatabase>(bytes[..^SHA256.HashSizeInBytes]);
        StoredRecord? profile = database.Records?.Find(static record => record.TypeName == nameof(ProfileDataModel));
        return profile is null ? null
            : RecordCodec.Parse(profile.Content!).Items?.Find(static field => field.Name == nameof(ProfileDataModel.Uid))?.Text;
    }

    [GeneratedRegex("""[0-9]{9,}(\.[0-9]+)?|"(Save(Backup)?HMAC|Funnels/.*|GameData)": ?"[^"]*"|Id": ?"[-0-9a-f]{36}""")]
    private static partial Regex Noise();
}
