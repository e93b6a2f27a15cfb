using Engine.Content;

namespace Tilewind.ContentBuilder.Building;

/// <summary>A packaged configuration file. Its name holds its hash, and the manifest lists both.</summary>
public static class ConfigFile
{
    public const string Folder = ContentFolders.Program + "Configs/";
    public const string Extension = ".bin";

    /// <summary>The name prefix of tables that describe only the content shipped with the game.</summary>
    public const string LocalPrefix = "FBLocal";

    public const string Prefix = "FB";

    private const char HashMark = '-';

    public static void Write(StepOutput output, string config, byte[] content) =>
        output.Write($"{Folder}{config}{HashMark}{ContentHash.Compute(content)}{Extension}", content);

    /// <summary>Takes the name of a file apart. The name of a configuration may hold the mark itself.</summary>
    public static (string Config, string Hash) SplitName(string file)
    {
        string name = Path.GetFileNameWithoutExtension(file);
        int mark = name.LastIndexOf(HashMark);
        return (name[..mark], name[(mark + 1)..]);
    }
}
