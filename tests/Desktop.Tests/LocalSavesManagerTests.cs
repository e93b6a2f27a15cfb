/*
 * Checks how LocalSavesManager lists save slots and converts the first layout, a Slots.json that
 * names the save files, into a data file and a metadata file per slot. The tests put files into
 * the save folder through the manager itself, call LoadSlotsDataVer2, and then look at Slots and
 * at the folder. A TestStage lives as long as each test and collects the logged errors.
 */
using System.Text;
using Engine.Storage;
using Engine.Testing;
using Tilewind.DevTools.Debugging.Saves;

namespace Tilewind.Desktop.Tests;

public sealed class LocalSavesManagerTests : IDisposable
{
    /// <summary>
    /// The first slot has a save beside the list. The second names a file one folder up, which the
    /// conversion must not touch.
    /// </summary>
    private const string FirstLayout =
        """{"Slots":[{"Name":"Early","FileName":"a.sav","Version":"1"},{"Name":"Lost","FileName":"../b.sav"}]}""";

    /// <summary>
    /// Field initializers run before the constructor body, so the stage stands before the manager
    /// is created.
    /// </summary>
    private readonly TestStage _stage = new();
    private readonly LocalSavesManager _manager;

    public LocalSavesManagerTests() => _manager = new LocalSavesManager();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void The_first_layout_is_converted_once_and_reaches_no_file_outside_the_folder()
    {
        Write("Slots.json", FirstLayout);
        Write("a.sav", "save");
        string outside = Path.Combine(GameFolders.Data, "b.sav");
        File.WriteAllText(outside, "other");

        // The second call finds the folder already converted and must change nothing, or the slots
        // would be doubled.
        _manager.LoadSlotsDataVer2(allowLoadV1: true);
        _manager.LoadSlotsDataVer2(allowLoadV1: true);

        Assert.Equal(["Early", "Lost"], _manager.Slots.Select(static slot => slot.Name));
        Assert.Equal("save", Read(_manager.Slots[0].FileNameDataFile));
        Assert.Equal(
            """{"Name":"Early","SaveSlotIndex":0,"Version":"1","MaxLevel":"","SaveDate":0}""",
            Read(_manager.Slots[0].FileNameMetaFile));
        // Two of the three files are the data and metadata of Early, read just above. A second
        // conversion that wrote more would raise the count.
        Assert.Equal(3, Directory.GetFiles(_manager.SaveDir).Length);
        Assert.True(File.Exists(outside));
    }

    [Fact]
    public void A_conversion_that_fails_keeps_the_old_files()
    {
        Write("Slots.json", FirstLayout);
        Write("a.sav", "save");
        // FileShare.None makes any other opening of a.sav fail with an IOException. The using
        // covers only the assertion, so the file is free again when it is read below.
        using (File.Open(Path.Combine(_manager.SaveDir, "a.sav"), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Assert.Throws<IOException>(() => _manager.LoadSlotsDataVer2(allowLoadV1: true));

        Assert.Equal((FirstLayout, "save"), (Read("Slots.json"), Read("a.sav")));
    }

    [Fact]
    public void A_damaged_metadata_file_is_logged_and_the_other_slots_are_listed_in_order()
    {
        // Both readable slots claim index 4, so the date has to decide: 1 comes before 2, and they
        // are numbered anew as 0 and 1. File name order would give the opposite result.
        Write("s0_a.dat.meta", """{"Name":"Newer","SaveSlotIndex":4,"SaveDate":2}""");
        Write("s1_b.dat.meta", """{"Name":""");
        Write("s2_c.dat.meta", """{"Name":"Older","SaveSlotIndex":4,"SaveDate":1}""");

        _manager.LoadSlotsDataVer2(allowLoadV1: false);

        Assert.Equal([("Older", 0), ("Newer", 1)], _manager.Slots.Select(static slot => (slot.Name, slot.SaveSlotIndex)));
        Assert.Contains("s1_b.dat.meta", Assert.Single(_stage.Errors));
        _stage.ForgetErrors();
    }

    private void Write(string fileName, string text) => _manager.WriteSaveFile(fileName, Encoding.UTF8.GetBytes(text));

    private string Read(string fileName) => Encoding.UTF8.GetString(_manager.LoadBytesFromSaveFile(fileName));
}
