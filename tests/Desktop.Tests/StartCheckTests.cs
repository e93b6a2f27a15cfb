/*
 * Checks what the program does around its start: a data folder that is taken, a request to end,
 * the texts for a failed start and the search for damaged files. Some tests run the program
 * through ProgramRun and judge it by exit code and error text, others call the checks directly.
 * They share a temporary folder that serves as the data folder or as the installed one.
 */
using Engine.Content;
using Engine.Storage;
using Engine.Testing;
using Tilewind.App.Languages;

namespace Tilewind.Desktop.Tests;

public sealed class StartCheckTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance for each test and each row of a theory, so files damaged by one
    /// are not there for the next.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("tilewind-start-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>
    /// The test itself holds the lock until the method ends, so the program it starts finds the
    /// folder taken.
    /// </summary>
    [Fact]
    public void A_second_start_on_one_data_folder_says_so_and_saves_nothing()
    {
        using FolderLock? firstWindow = FolderLock.TryTake(_folder);

        (int exitCode, string errors) = ProgramRun.Start("offscreen", "--data", _folder, "--frames", "1");

        Assert.Equal(1, exitCode);
        Assert.Contains("already running", errors);
        Assert.False(File.Exists(Path.Combine(_folder, "preferences.json")));
    }

    [Fact]
    public void A_request_of_the_system_to_end_saves_the_game()
    {
        string preferences = Path.Combine(_folder, "preferences.json");

        Assert.Equal((0, ""), ProgramRun.StartAndTerminate(preferences, "--data", _folder, "--levels-won", "5"));
    }

    [Fact]
    public void A_new_player_can_be_sent_into_any_level()
    {
        string[] switches = ["--data", _folder, "--play", "level3", "--size", "360x640", "--frames", "400"];

        Assert.Equal((0, ""), ProgramRun.Start("offscreen", switches));
    }

    [Fact]
    public void Every_offered_language_has_start_messages_of_its_own()
    {
        using var stage = new TestStage();
        List<string> messages = [];
        foreach (SystemLanguage language in LanguageHelper.GetQPLanguages().Keys)
        {
            // The language has to be set before the texts are asked for, as they are given no
            // language of their own.
            Preferences.Set("CurrentLanguage", (int)language);
            messages.AddRange(StartTexts.AlreadyRunning("the/place"), StartTexts.DamagedFile("the/place"));
        }

        // One list holds both texts of all languages, so a language that fell back on another
        // one's text would show up as a duplicate.
        Assert.Distinct(messages);
        Assert.All(messages, static message => Assert.Contains("the/place", message));
    }

    [Theory]
    [InlineData("main.bundle3d", null)]
    [InlineData("main.bundle3d", "cut")]
    [InlineData(InstalledFiles.FileName, null)]
    [InlineData(InstalledFiles.FileName, "")]
    public void A_missing_or_cut_off_file_is_named(string name, string? content)
    {
        // The list describes the whole bundle before anything is harmed, and the first check
        // proves that the folder starts out in order. After that a null content leaves the file
        // deleted, while "cut" leaves 3 of the bundle's 16 characters' length.
        string bundle = Path.Combine(_folder, "main.bundle3d");
        File.WriteAllText(bundle, "the whole bundle");
        File.WriteAllText(
            Path.Combine(_folder, InstalledFiles.FileName), InstalledFiles.Compose([InstalledFiles.Describe(_folder, bundle)]));
        Assert.Null(InstalledFiles.FindDamaged(_folder));

        string file = Path.Combine(_folder, name);
        File.Delete(file);
        if (content is not null)
            File.WriteAllText(file, content);

        Assert.Equal(file, InstalledFiles.FindDamaged(_folder));
    }

    [Fact]
    public void A_configuration_with_a_wrong_byte_or_out_of_reach_is_noticed()
    {
        string manifest = Path.Combine(_folder, "FBConfigManifest.bin");
        File.WriteAllText(manifest, "all configurations");
        File.WriteAllText(
            Path.Combine(_folder, InstalledFiles.FileName), InstalledFiles.Compose([InstalledFiles.Describe(_folder, manifest)]));
        Assert.Null(InstalledFiles.FindAltered(_folder));
        // FileShare.None keeps others from opening the file, and one that can't be read has to
        // count as altered. The block ends before the next write, which would fail on the open
        // file.
        using (File.Open(manifest, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Assert.Equal(manifest, InstalledFiles.FindAltered(_folder));

        // One letter changes and the length stays at 18, so FindDamaged still finds nothing and
        // only FindAltered names the file.
        File.WriteAllText(manifest, "all configuratiens");

        Assert.Equal((null, manifest), (InstalledFiles.FindDamaged(_folder), InstalledFiles.FindAltered(_folder)));
    }
}
