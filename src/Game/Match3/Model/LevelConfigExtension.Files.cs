using System.Globalization;
using FBConfig;
using Google.FlatBuffers;
using Tilewind.Formats.Tables;

namespace Tilewind.Match3.Model;

public static partial class LevelConfigExtension
{
    private const int StagesWithFiles = 3;

    /// <summary>The board file of each stage: those that the row names, or else three named after the level.</summary>
    public static List<string>? TrueFileNames(this ProgressionLevelConfig config)
    {
        if (config.FileNamesLength > 0)
            return [.. Enumerable.Range(0, config.FileNamesLength).Select(i => config.FileNames(i) ?? "")];

        if (string.IsNullOrEmpty(config.Uid))
            return null;

        string number = string.IsNullOrEmpty(config.LocationUid)
            ? config.SortOrder.ToString(CultureInfo.InvariantCulture)
            : config.Uid.Replace(config.LocationUid, "");
        number = number.PadLeft(number.Length == 1 ? 2 : 0, '0');
        return [.. Enumerable.Range(1, StagesWithFiles).Select(stage => $"level_{number}_0{stage}.M3L")];
    }

    /// <summary>Which block of levels one belongs to.</summary>
    public static int GetMainProgressionTier(this ProgressionLevelConfig config, uint splitAmount) =>
        (int)((config.SortOrder - 1) / splitAmount);

    /// <summary>The folder of a block of levels, named after its first one.</summary>
    public static string GetMainProgressionFolder(this ProgressionLevelConfig config, uint splitAmount) =>
        $"main_{(splitAmount * (long)config.GetMainProgressionTier(splitAmount)) + 1}";

    /// <summary>A row of its own, outside any table.</summary>
    public static ProgressionLevelConfig CreateLevelConfig(ProgressionLevelConfigT form)
    {
        const int UsualSize = 256;
        FlatBufferBuilder builder = new(UsualSize);
        builder.Finish(ProgressionLevelConfig.Pack(builder, form).Value);
        return TableFile.Open<ProgressionLevelConfig>(builder.SizedByteArray());
    }
}
