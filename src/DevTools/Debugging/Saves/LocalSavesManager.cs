using System.Text;
using System.Text.Json;
using Engine.Storage;

namespace Tilewind.DevTools.Debugging.Saves;

/// <summary>Keeps the folder of save slots. Each slot has a data file with the saved game, and a metadata file.</summary>
/// <remarks>An operation throws the errors of the file system, unless it says otherwise.</remarks>
internal sealed class LocalSavesManager
{
    private const string FirstLayoutIndex = "Slots.json";
    private const string EmptyFileNameMember = "\"FileName\":\"\",";
    private const int RandomNameLength = 10;

    private static readonly JsonSerializerOptions s_json = new() { RespectNullableAnnotations = true };

    public string SaveDir { get; } = Path.Combine(GameFolders.Data, "SaveSlots");

    public List<SlotDataContainer> Slots { get; } = [];

    public static string GenerateUniqueSlotName(int slotIndex) =>
        $"s{slotIndex}_{Guid.NewGuid().ToString("N")[..RandomNameLength]}";

    /// <summary>Reads all slots of the folder. A damaged metadata file is logged and skipped.</summary>
    /// <param name="allowLoadV1">Whether to convert the first layout, in which one file lists all slots.</param>
    public void LoadSlotsDataVer2(bool allowLoadV1)
    {
        Directory.CreateDirectory(SaveDir);
        bool hasConverted = allowLoadV1 && TryLoadSlotsDataVer1AndConvertToVer2();
        Slots.Clear();
        foreach (string file in Directory.GetFiles(SaveDir, "*" + SlotDataContainer.MetaExtension))
        {
            if (Read<SlotDataContainer>(file) is not { } slot)
                continue;

            slot.FileNameV2 = Path.GetFileName(file).Split('.')[0];
            Slots.Add(slot);
        }

        SortSlots();
        if (hasConverted)
            Slots.ForEach(SaveSlotMetaData);
    }

    public void SaveSlotMetaData(SlotDataContainer slot)
    {
        if (slot.FileNameV2.Length == 0)
            slot.FileNameV2 = GenerateUniqueSlotName(slot.SaveSlotIndex);

        EngineLog.Info("Save slot data at file: " + slot.FileNameMetaFile);
        string json = JsonSerializer.Serialize(slot).Replace(EmptyFileNameMember, "", StringComparison.Ordinal);
        WriteSaveFile(slot.FileNameMetaFile, Encoding.UTF8.GetBytes(json));
    }

    public void WriteSaveFile(string fileName, byte[] bytes)
    {
        Directory.CreateDirectory(SaveDir);
        SafeFile.Write(PathOf(fileName), bytes);
    }

    /// <summary>Returns the content of a file of the folder, or no bytes if there is no such file.</summary>
    public byte[] LoadBytesFromSaveFile(string fileName)
    {
        if (!File.Exists(PathOf(fileName)))
            return [];

        EngineLog.Info("Load bytes from file " + fileName);
        return File.ReadAllBytes(PathOf(fileName));
    }

    public void DeleteSaveFile(string fileName)
    {
        if (!File.Exists(PathOf(fileName)))
            return;

        File.Delete(PathOf(fileName));
        EngineLog.Info("Delete file " + fileName);
    }

    /// <summary>Returns null for an empty or a damaged file; the latter is logged.</summary>
    private static T? Read<T>(string file)
        where T : class
    {
        try
        {
            return File.ReadAllText(file) is { Length: > 0 } text ? JsonSerializer.Deserialize<T>(text, s_json) : null;
        }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException)
        {
            EngineLog.Error($"Skipped the slot file {Path.GetFileName(file)}: {failure.Message}");
            return null;
        }
    }

    /// <summary>Returns a file's path. Names come from untrusted files, so none may lead out of the folder.</summary>
    private string PathOf(string fileName) => Path.Combine(SaveDir, Path.GetFileName(fileName));

    private bool TryLoadSlotsDataVer1AndConvertToVer2()
    {
        string index = PathOf(FirstLayoutIndex);
        if (!File.Exists(index) || Read<SlotsData>(index)?.Slots is not { } listed)
            return false;

        SlotDataContainer[] slots = [.. listed.OfType<SlotDataContainer>()];
        string[] oldFiles = [FirstLayoutIndex, .. slots.Select(static slot => slot.FileName)];
        foreach ((int position, SlotDataContainer slot) in slots.Index())
        {
            EngineLog.Info("Loading V1 slot data. Save file: " + slot.FileName);
            byte[] bytes = LoadBytesFromSaveFile(slot.FileName);
            (slot.SaveSlotIndex, slot.FileName, slot.FileNameV2) = (position, "", GenerateUniqueSlotName(position));
            if (bytes.Length > 0)
                WriteSaveFile(slot.FileNameDataFile, bytes);
        }

        // The old files go last, so that an error on the way loses no slot.
        Array.ForEach(slots, SaveSlotMetaData);
        Array.ForEach(oldFiles, DeleteSaveFile);
        return slots.Length > 0;
    }

    private void SortSlots()
    {
        Slots.Sort(static (left, right) => (left.SaveSlotIndex, left.SaveDate).CompareTo((right.SaveSlotIndex, right.SaveDate)));
        foreach ((int position, SlotDataContainer slot) in Slots.Index())
            slot.SaveSlotIndex = position;
    }

    private sealed record SlotsData(SlotDataContainer?[]? Slots);
}
