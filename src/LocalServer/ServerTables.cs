using Core.Configs;
using FBConfig;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Formats.Tables;

namespace Tilewind.LocalServer;

/// <summary>The game's configuration tables as the server sees them. Each file is read on first use.</summary>
/// <param name="readFile">Reads a file of the configuration folder by its name; null when there is none.</param>
public sealed class ServerTables(Func<string, byte[]?> readFile)
{
    private const string ManifestFile = "FBConfigManifest.bin";
    private const string DefaultLanguage = "EN";

    private readonly Dictionary<string, TextConfigDict?> _texts = [];
    private Dictionary<string, string>? _hashes;
    private Dictionary<Type, GroupedTable>? _grouped;
    private int? _mainLevelCount;

    /// <summary>The main map's levels are "level1" up to this number.</summary>
    public int MainLevelCount => _mainLevelCount ??= CountMainLevels();

    private Dictionary<string, string> Hashes => _hashes ??= ReadManifest();

    /// <summary>The rows of a table of the grouped file, which holds nearly all tables, by uid.</summary>
    public IDictionary<string, T> Rows<T>()
    {
        _grouped ??= Open<FlatbufferConfigDict>("FBFlatbufferConfig")?.ValuesByKey("default") is { } file
            ? GroupedTables.Open(file)
            : [];
        return _grouped.GetValueOrDefault(typeof(T)) as IDictionary<string, T> ?? new Dictionary<string, T>();
    }

    /// <summary>A text of the game in a language such as "DE", else in English; null when there is no such text.</summary>
    public string? Text(string? language, string id) => FindText(language, id) ?? FindText(DefaultLanguage, id);

    /// <summary>Opens a table that has a file of its own, such as "FBProgressionLevelConfig".</summary>
    public T? Open<T>(string configName)
        where T : struct, IConfigTable =>
        ReadConfig(configName) is { } file ? TableFile.Open<T>(file.Data!) : null;

    /// <summary>A whole configuration file, as it is delivered to a client; null when there is none.</summary>
    public ConfigVersionInfo? ReadConfig(string configName)
    {
        if (!Hashes.TryGetValue(configName, out string? hash))
            return null;

        string file = $"{configName}-{hash}.bin";
        return readFile(file) is { } data
            ? new ConfigVersionInfo { Name = configName, Filename = file, Hash = hash, Data = data }
            : null;
    }

    private Dictionary<string, string> ReadManifest() => readFile(ManifestFile) is { } bytes
        ? (TableFile.Open<ConfigsManifest>(bytes).UnPack().Metadata ?? [])
            .ToDictionary(static entry => entry.Uid!, static entry => entry.Hash ?? "")
        : [];

    private int CountMainLevels()
    {
        ProgressionLevelConfigDict? levels = Open<ProgressionLevelConfigDict>("FBProgressionLevelConfig");
        int count = 0;
        while (levels?.ValuesByKey($"level{count + 1}") is not null)
            count++;

        return count;
    }

    private string? FindText(string? language, string id)
    {
        string name = $"FBTextConfig-{language?.ToUpperInvariant()}";
        if (!_texts.TryGetValue(name, out TextConfigDict? texts))
            _texts[name] = texts = Open<TextConfigDict>(name);

        return texts?.ValuesByKey(id)?.Text;
    }
}
