/*
 * Checks that preferences survive a trip through their file. A new PreferenceStore on the same
 * path stands for a restart of the game, because it can know only what reached the disk.
 */
using Engine.Storage;

namespace Engine.Tests.Storage;

public class PreferenceTests
{
    [Fact]
    public void Settings_come_back_with_their_types()
    {
        using var stage = new TestStage();
        string path = Path.Combine(GameFolders.Data, "settings.json");
        Preferences.Store = new PreferenceStore(path);
        Preferences.Set("count", 7);
        Preferences.Set("volume", 0.25f);
        // A whole number saved as a float must still be readable as a float, though its text may
        // look like an integer.
        Preferences.Set("whole", 2f);
        Preferences.Set("name", "Ünï \"7\"");
        Preferences.Set("on", true);
        Preferences.SaveNow();

        Preferences.Store = new PreferenceStore(path);
        Assert.Equal(7, Preferences.GetInt("count"));
        Assert.Equal((0.25f, 2f), (Preferences.GetFloat("volume"), Preferences.GetFloat("whole")));
        Assert.Equal(("Ünï \"7\"", true), (Preferences.GetString("name"), Preferences.GetBool("on")));
        // Asking for another type than the stored one gives the fallback, without converting:
        // "name" holds text and "count" a number.
        Assert.Equal((3, "none"), (Preferences.GetInt("name", 3), Preferences.GetString("count", "none")));

        Preferences.DeleteAll();
        Preferences.SaveNow();
        Assert.False(new PreferenceStore(path).Has("count"));
    }

    [Fact]
    public void Changes_reach_the_file_without_being_asked()
    {
        using var stage = new TestStage();
        string path = Path.Combine(GameFolders.Data, "settings.json");
        var store = new PreferenceStore(path);

        store.Set("a", 1);

        // Nothing calls Flush, so the store has to write by itself. The test polls until a fresh
        // store sees the value; the 20 s are only an upper limit for slow machines.
        Assert.True(SpinWait.SpinUntil(() => File.Exists(path) && new PreferenceStore(path).Has("a"), TimeSpan.FromSeconds(20)));
    }

    [Fact]
    public void A_crash_while_writing_leaves_the_old_file_and_a_damaged_one_starts_anew()
    {
        using var stage = new TestStage();
        string path = Path.Combine(GameFolders.Data, "settings.json");
        SafeFile.Write(path, "{ \"a\": 1 }"u8);
        // A half-written file with the ending .new is what a crash before the final replacement
        // leaves behind. The store must go on reading the complete one.
        File.WriteAllText(path + ".new", "{ \"a\": ");
        Assert.True(new PreferenceStore(path).TryGet("a", out int _));

        File.WriteAllText(path, "{ \"a\": ");
        var store = new PreferenceStore(path);
        Assert.False(store.Has("a"));
        // One error in the whole test: the damaged settings file is logged, the leftover .new file
        // is not.
        Assert.Single(stage.Errors);

        store.Set("b", 2);
        store.Flush();
        Assert.True(new PreferenceStore(path).Has("b"));
        Assert.True(File.Exists(path + ".damaged"));
    }
}
