using Engine.Storage;
using Tilewind.DevTools.Journeys;
using Tilewind.Player;
using Tilewind.Player.Saving;
using Tilewind.Ui.Localization;

namespace Tilewind.Desktop.Tests.Journeys;

public class SaveTroubleJourneys
{
    [Fact]
    public void A_disk_that_takes_no_save_is_told_of_once_and_the_save_follows_when_it_can()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 11 });
        journey.AllowError("Error saving game");
        journey.AllowError("Game_Temp.bin");
        journey.ClosePopups();
        string obstacle = Directory.CreateDirectory(LocalGameSave.GetTempFilename() + ".new").FullName;

        journey.WinLevels();
        journey.WaitUntil(() => Says(journey, "SAVE_FAILING_TEXT"), "the failure is told");
        journey.KeepPicture("save-failing");
        journey.ClosePopups();
        journey.Run(12);
        Assert.False(Says(journey, "SAVE_FAILING_TEXT"));
        Assert.Single(journey.Stage.Errors, static error => error.Contains("Error saving game"));

        Directory.Delete(obstacle);
        journey.Run(6);
        journey.Kill();
        journey.Start();
        Assert.Equal("level13", journey.Resolve<ILocationManager>().MainProgressionLocation.GetLastUnlockedLevel());
    }

    [Fact]
    public void The_game_starts_where_its_data_folder_cannot_be_made()
    {
        using var journey = new Journey();
        journey.Quit();
        journey.AllowError("Error saving game");
        journey.AllowError("Game_Temp.bin");
        journey.AllowError("below-a-file");
        journey.AllowError("BC Manager failed 500");
        journey.AllowError("Sign in anonymously failed");

        journey.Start(static () => GameFolders.Data = Path.Combine(LocalGameSave.GetFilename(), "below-a-file"));
        journey.WinLevels();

        journey.WaitUntil(() => Says(journey, "SAVE_FAILING_TEXT"), "the failure is told");
    }

    [Fact]
    public void Progress_that_is_gone_for_good_is_told_of_once()
    {
        using var journey = new Journey();
        journey.Quit();
        journey.AllowError("HMAC mismatch");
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
