namespace Tilewind.Desktop.Tests;

public class TourTests
{
    /// <summary>Far more than five levels need, so that a game which leads nowhere ends too.</summary>
    private const string FrameLimit = "60000";

    /// <summary>Kept after the test, for people to look at.</summary>
    private static string PictureFolder => Path.Combine(AppContext.BaseDirectory, "Tour");

    [Fact]
    public void A_new_player_gets_from_the_start_to_the_fifth_won_level()
    {
        if (Directory.Exists(PictureFolder))
            Directory.Delete(PictureFolder, recursive: true);

        string data = Directory.CreateTempSubdirectory("tilewind-tour-").FullName;
        try
        {
            (int exitCode, string errors) = ProgramRun.Start(
                "offscreen", "--data", data, "--tour", PictureFolder, "--frames", FrameLimit, "--seed", "1");

            Assert.Equal((0, ""), (exitCode, errors));
            Assert.Single(Directory.GetFiles(PictureFolder, "LevelSuccess*-5.png"));
        }
        finally
        {
            Directory.Delete(data, recursive: true);
        }
    }
}
