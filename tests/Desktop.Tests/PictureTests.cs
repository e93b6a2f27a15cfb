/*
 * Starts the built program as a process of its own through ProgramRun and judges it from outside,
 * by exit code, error output and screenshot. The picture test compares a fresh screenshot with a
 * stored one, the board test lets a level run for 600 frames, and the last test gives command
 * lines that must be answered with a certain code and message.
 */
namespace Tilewind.Desktop.Tests;

public class PictureTests
{
    [Theory]
    [InlineData("look")]
    [InlineData("workshop")]
    public void The_game_draws_what_it_drew_before(string scene)
    {
        // The scene and the process id keep the cases, and test runs at the same time, from
        // writing to one file.
        string file = Path.Combine(Path.GetTempPath(), $"tilewind-{scene}-{Environment.ProcessId}.png");
        try
        {
            string[] switches = ["--show", scene, "--frames", "30", "--screenshot", file];
            (int exitCode, string errors) = ProgramRun.Start("offscreen", switches);
            // Checked before the picture is read, so a failed start shows its own error output and
            // not a missing file.
            Assert.Equal((0, ""), (exitCode, errors));

            SmallPicture expected = SmallPicture.Read(Path.Combine(AppContext.BaseDirectory, "Pictures", scene + ".png"));
            (float mean, float differentShare) = expected.Compare(SmallPicture.Read(file));
            // Both measures must stay below one percent: a mean of 0.02 fails even if few pixels
            // differ, and so does a share of 0.02 with a tiny mean.
            Assert.True(mean < 0.01f && differentShare < 0.01f, $"{mean:P1} away, {differentShare:P1} of the picture differs");
        }
        finally
        {
            // File.Delete accepts a missing file, so a program that ended before its screenshot
            // doesn't hide the real failure here.
            File.Delete(file);
        }
    }

    [Fact]
    public void A_board_plays_in_the_real_loop_without_an_error()
    {
        string[] switches = ["--level", "012", "--seed", "1", "--size", "360x640", "--frames", "600"];

        Assert.Equal((0, ""), ProgramRun.Start("offscreen", switches));
    }

    /// <summary>
    /// Code 2 stands for a switch whose value can't be read, and 1 for a start that fails later,
    /// for want of a display, a scene or a level. The empty message of --help is contained in any
    /// output, so that case checks only the code.
    /// </summary>
    [Theory]
    [InlineData(null, 1, "There is no display")]
    [InlineData("offscreen", 1, "nothing to show", "--show", "nonsense")]
    [InlineData(null, 0, "", "--help")]
    [InlineData("offscreen", 2, "'--frames many' is not understood", "--frames", "many")]
    [InlineData("offscreen", 2, "'--data ' is not understood", "--data", "")]
    [InlineData("offscreen", 2, "'--screenshot ' is not understood", "--screenshot", "")]
    [InlineData("offscreen", 2, "'--size 99999x99999' is not understood", "--size", "99999x99999")]
    [InlineData("offscreen", 1, "'--level nonsense' is not understood", "--level", "nonsense")]
    public void Whoever_starts_it_wrongly_is_told_so(string? videoDriver, int exitCode, string message, params string[] switches)
    {
        (int code, string errors) = ProgramRun.Start(videoDriver, switches);

        Assert.Equal(exitCode, code);
        Assert.Contains(message, errors);
    }
}
