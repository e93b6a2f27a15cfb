/*
 * Breaks the game's storage on purpose and checks that the player is told, that play goes on, and
 * what is kept in the end. The tests put an obstacle or rubbish where a file belongs, win a level
 * so that the trouble comes to light, and wait for the message through Says. Then they clear the
 * way or restart the game and look at the result.
 */
using Engine.Storage;
using Tilewind.DevTools.Journeys;
using Tilewind.LocalServer.Hosting;
using Tilewind.Player;
using Tilewind.Player.Database;
using Tilewind.Player.Saving;
using Tilewind.Ui.Localization;

namespace Tilewind.Desktop.Tests.Journeys;

public class SaveTroubleJourneys
{
    [Fact]
    public void A_disk_that_takes_no_save_is_told_of_once_each_time_and_the_save_follows_when_it_can()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 11 });
        journey.AllowError("Error saving game");
        journey.AllowError("Game_Temp.bin");
        journey.ClosePopups();
        // A folder takes the name of a file the save has to write, so writing fails until the
        // folder is deleted.
        string obstacle = Directory.CreateDirectory(LocalGameSave.GetTempFilename() + ".new").FullName;

        journey.WinLevels();
        journey.WaitUntil(() => Says(journey, "SAVE_FAILING_TEXT"), "the failure is told");
        journey.KeepPicture("save-failing");
        journey.ClosePopups();
        // The obstacle is still there all this time, so a repeated message or a second log entry
        // would show.
        journey.Run(12);
        Assert.False(Says(journey, "SAVE_FAILING_TEXT"));
        Assert.Single(journey.Stage.Errors, static error => error.Contains("Error saving game"));

        Directory.Delete(obstacle);
        // The save has to get through here, so that the next failure counts as a new one and is
        // told again.
        journey.Run(6);
        journey.MoveClock(TimeSpan.FromMinutes(10));
        Directory.CreateDirectory(obstacle);
        journey.WinLevels();
        journey.WaitUntil(() => Says(journey, "SAVE_FAILING_TEXT"), "the second failure is told");

        Directory.Delete(obstacle);
        journey.Run(6);
        // After a kill the progress can come only from what was saved: 11 levels and two wins make
        // 13, so level14 is the last one unlocked.
        journey.Kill();
        journey.Start();
        Assert.Equal("level14", journey.Resolve<ILocationManager>().MainProgressionLocation.GetLastUnlockedLevel());
    }

    [Fact]
    public void Without_a_data_folder_the_game_plays_on_and_writes_everything_once_there_is_one()
    {
        using var journey = new Journey();
        journey.Quit();
        journey.AllowError("Error saving game");
        journey.AllowError("obstacle");
        string obstacle = "";
        journey.Start(() =>
        {
            Preferences.DeleteAll();
            obstacle = Path.Combine(GameFolders.Data, "obstacle");
            File.WriteAllText(obstacle, "");
            // No folder can be made below an ordinary file, so the data folder cannot exist until
            // that file is deleted.
            GameFolders.Data = Path.Combine(obstacle, "data");
        });
        journey.WinLevels();
        journey.WaitUntil(() => Says(journey, "SAVE_FAILING_TEXT"), "the failure is told");
        Assert.InRange(journey.Stage.Errors.Count, 1, 2);

        File.Delete(obstacle);
        journey.Run(6);
        Assert.False(LastingFiles.IsFailing);
        Assert.True(File.Exists(LocalGameSave.GetFilename()));
        Assert.True(File.Exists(Path.Combine(GameFolders.Data, LocalDatabase.FileName)));
        Assert.NotEmpty(Directory.GetFileSystemEntries(Path.Combine(GameFolders.Data, StandInHost.FolderName)));
    }

    [Fact]
    public void Progress_that_is_gone_for_good_is_told_of_once()
    {
        using var journey = new Journey();
        journey.Quit();
        journey.AllowError("HMAC mismatch");
        // The save cannot be read and its backup is gone, so there is nothing to fall back on.
        journey.Start(static () =>
        {
            File.WriteAllText(LocalGameSave.GetFilename(), "rubbish");
            File.Delete(LocalGameSave.GetBackupFilename());
        });

        journey.WinLevels();
        journey.WaitUntil(() => Says(journey, "SAVE_LOST_TEXT"), "the loss is told");
        journey.KeepPicture("save-lost");
        journey.Restart();
        journey.Run(2);
        Assert.False(Says(journey, "SAVE_LOST_TEXT"));
    }

    private static bool Says(Journey journey, string textId) =>
        journey.Sees(journey.Resolve<ILocalizationManager>().getLocalizedText(textId));
}
