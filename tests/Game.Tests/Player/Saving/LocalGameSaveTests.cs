/*
 * Checks that a saved game survives interrupted, overlapping and failing writes, and that a file
 * which does not fit its signature is not loaded. A store writes the game to a temporary file,
 * puts its signature into the preferences and then lets the file take the old one's place, with
 * the former game kept as a backup. The tests stop or spoil this sequence at different points and
 * then load again. The help count serves as the mark that tells one game from another.
 */
using Engine.Storage;
using Engine.Testing;
using Tilewind.App.Platform;
using Tilewind.Core.Serialization;
using Tilewind.Formats.Messages.Save;
using Tilewind.Player.Saving;

namespace Tilewind.Tests.Player.Saving;

public sealed class LocalGameSaveTests : IDisposable
{
    private readonly TestStage _stage = new();

    /// <summary>
    /// The preference file holds the signature of the game, so tests damage it or reopen it to
    /// imitate a restart.
    /// </summary>
    private static string PreferencesFile => Path.Combine(GameFolders.Data, "preferences.json");

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_first_start_makes_a_new_player_without_an_error()
    {
        PBPlayer player = Load();
        Assert.Equal(1000, player.Wallet!.WalletCurrency!["regular"]!.Earned);
        Assert.Equal(_stage.Clock.GetUtcNow().ToUnixTimeSeconds(), player.InstallDate);
        Assert.Empty(_stage.Errors);
    }

    [Fact]
    public void Both_ways_of_saving_read_back()
    {
        Assert.True(LocalGameSave.TryStoreSync(Game(1)));
        Assert.Equal(1, Load().HelpCount);
        Task<bool> first = LocalGameSave.TryStoreAsync(Game(2));
        // The second store starts before the first has finished. Both must succeed, and the later
        // game has to be the one that stays.
        Task<bool> second = LocalGameSave.TryStoreAsync(Game(4));
        Assert.True(Finish(first) && Finish(second));
        Assert.Equal(4, Load().HelpCount);
        Assert.False(File.Exists(LocalGameSave.GetTempFilename()));
        Assert.Empty(_stage.Errors);
    }

    /// <summary>
    /// The number of frames decides how far the older store has come when the synchronous one cuts
    /// in, so the overtaking is tried at several stages of its work.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void The_store_at_quitting_overtakes_one_that_still_runs(int framesBetween)
    {
        Task<bool> older = LocalGameSave.TryStoreAsync(Game(1));
        _stage.Step(framesBetween);

        Assert.True(LocalGameSave.TryStoreSync(Game(2)));
        Assert.Equal(Game(2), File.ReadAllBytes(LocalGameSave.GetFilename()));
        // Its result is not checked, as it may have been overtaken. What matters is that running
        // it to the end does not put game 1 back.
        Finish(older);
        Assert.Equal(2, Load().HelpCount);
        Assert.Empty(_stage.Errors);
    }

    [Fact]
    public void An_end_between_signature_and_file_loses_nothing()
    {
        LocalGameSave.TryStoreSync(Game(1));

        // The new game is written and signed, but has not taken the old one's place.
        File.WriteAllBytes(LocalGameSave.GetTempFilename(), Game(2));
        Preferences.Set(LocalGameSave.SaveHmacKey, LocalGameSave.GetSaveHmac(Game(2)));
        // The game file still holds game 1, which no longer fits the signature, so loading has to
        // turn to the temporary file.
        Assert.Equal(2, Load().HelpCount);

        // The next one is only half written.
        File.WriteAllBytes(LocalGameSave.GetTempFilename(), Game(3)[..^1]);
        // The signature belongs to game 2, so the shortened game 3 cannot match it and is passed
        // over.
        Assert.Equal(2, Load().HelpCount);
        Assert.Empty(_stage.Errors);
    }

    [Fact]
    public void A_signature_that_cannot_be_written_keeps_the_old_game()
    {
        // Kept in a variable because the test flushes this very store at its end, after another
        // one has become the current store.
        var blocked = new PreferenceStore(PreferencesFile);
        Preferences.Store = blocked;
        LocalGameSave.TryStoreSync(Game(1));
        // A folder with this name stops the preference store from writing its new file there, so
        // the signature of game 2 cannot reach the disk.
        Directory.CreateDirectory(PreferencesFile + ".new");
        Assert.False(Finish(LocalGameSave.TryStoreAsync(Game(2))));
        Assert.Equal(1, Load().HelpCount);

        // A new store reads the preferences from disk, as after a restart. The old game must load
        // both with the values in memory and with those on disk.
        Preferences.Store = new PreferenceStore(PreferencesFile);
        Assert.Equal(1, Load().HelpCount);

        // A later try would bring the test's folder back.
        Directory.Delete(PreferencesFile + ".new");
        Assert.True(blocked.Flush());
    }

    [Fact]
    public void An_unreadable_game_does_not_stop_saving()
    {
        LocalGameSave.TryStoreSync(Game(1));
        // FileShare.None bars others from opening the game, so the store cannot read what it is
        // about to replace. The lock is released when the method ends, before the stage is
        // disposed.
        using var lockedGame = new FileStream(LocalGameSave.GetFilename(), FileMode.Open, FileAccess.Read, FileShare.None);

        Assert.True(LocalGameSave.TryStoreSync(Game(2)));

        Assert.Equal(2, Load().HelpCount);
        Assert.True(File.Exists(LocalGameSave.GetRefusedFilename()));
    }

    [Fact]
    public void A_damaged_file_is_refused()
    {
        LocalGameSave.TryStoreSync(Game(1));
        // The file is replaced without a new signature. Game 7 is a valid record in itself, so the
        // signature is what gives it away.
        File.WriteAllBytes(LocalGameSave.GetFilename(), Game(7));
        Assert.Equal(0, Load().HelpCount);
        Assert.True(LocalGameSave.IsProgressLost);
        // The refused bytes are set aside and not deleted, while the player starts anew with a
        // help count of 0.
        Assert.Equal(Game(7), File.ReadAllBytes(LocalGameSave.GetRefusedFilename()));
        Assert.Contains("HMAC mismatch while loading game", Assert.Single(_stage.Errors), StringComparison.Ordinal);
    }

    /// <summary>
    /// A null content stands for a missing file. When the preferences are hit, game 2 is still
    /// intact and loads; when the game is hit, its backup from the store before, game 1, takes
    /// over.
    /// </summary>
    [Theory]
    [InlineData("preferences.json", null, 2)]
    [InlineData("preferences.json", "{ \"Save", 2)]
    [InlineData("Game.bin", null, 1)]
    [InlineData("Game.bin", "rubbish", 1)]
    public void A_missing_or_damaged_file_is_replaced_by_its_backup(string name, string? content, int loadedGame)
    {
        Preferences.Store = new PreferenceStore(PreferencesFile);
        LocalGameSave.TryStoreSync(Game(1));
        LocalGameSave.TryStoreSync(Game(2));
        string file = Path.Combine(GameFolders.Data, name);
        File.Delete(file);
        if (content is not null)
            File.WriteAllText(file, content);

        // A fresh store has to read the damaged file; the earlier one would still know the values
        // from memory.
        Preferences.Store = new PreferenceStore(PreferencesFile);
        Assert.Equal((loadedGame, false), (Load().HelpCount, LocalGameSave.IsProgressLost));

        // The damaged file must not become the next backup.
        LocalGameSave.TryStoreSync(Game(3));
        File.Delete(LocalGameSave.GetFilename());
        // With game 3 gone, the backup must again be the game that was loaded before it, for
        // example game 1 after rubbish in the game file.
        Assert.Equal(loadedGame, Load().HelpCount);

        // Deleting has to remove the backup as well, or the old game would come back here.
        LocalGameSave.Delete();
        Assert.Equal(0, Load().HelpCount);
    }

    [Fact]
    public void After_a_change_of_accounts_nobody_gets_the_backup_of_the_former_player()
    {
        LocalGameSave.TryStoreSync(Game(1));
        LocalGameSave.TryStoreSync(Game(2));
        MultiDevice.SetUserId("next");
        LocalGameSave.TryStoreSync(Game(3));
        Assert.Equal(3, Load().HelpCount);

        // The next player's only game is gone. Game 2 belonged to the former user id, so a new
        // player is expected instead of it.
        File.Delete(LocalGameSave.GetFilename());
        Assert.Equal(0, Load().HelpCount);
    }

    private static byte[] Game(int helpCount) => new GameSerializer().Encode(new PBPlayer { HelpCount = helpCount });

    private PBPlayer Load() => Finish(LocalGameSave.LoadAsync(new ProtobufSerializer()));

    /// <summary>
    /// Loading and storing go on as frames pass, so the stage is stepped until the task is done;
    /// blocking on it straight away could wait for ever. GetResult then throws a failed task's own
    /// exception, not an AggregateException around it.
    /// </summary>
    private T Finish<T>(Task<T> task)
    {
        Assert.True(_stage.StepUntil(() => task.IsCompleted));
        return task.GetAwaiter().GetResult();
    }
}
