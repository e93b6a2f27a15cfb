/*
 * Checks the two tools that look over the game's screens: the tour, which saves pictures of modals
 * on the way, and the layout report, which lists texts too big for their labels. The report tests
 * put a label of their own on the canvas of a running journey, make it too narrow for some
 * languages and look for the lines this must give.
 */
using System.Numerics;
using Engine.Scene;
using Engine.Ui;
using Tilewind.DevTools.Journeys;
using Tilewind.DevTools.Proofreading;
using Tilewind.DevTools.Tours;

namespace Tilewind.Desktop.Tests;

public sealed class TourTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("tilewind-tour-").FullName;

    [Fact]
    public void A_modal_gets_one_picture_however_often_it_opens()
    {
        // The settings open twice within one leg, so a tour that saved a picture at each opening
        // would leave two files.
        var leg = new Leg("twice", new JourneyStart { LevelsWon = 5 }, static journey =>
        {
            journey.OpenSettings();
            journey.GoBack();
            journey.OpenSettings();
        });
        var log = new StringWriter();

        int faults = new Tour(_folder, log).Walk([leg]);

        // The log is the failure's message, so a fault can be read from the test's result.
        Assert.True(faults == 0, $"{log}");
        Assert.Single(Directory.GetFiles(_folder, "*-twice-SettingsModal.png"));
    }

    [Fact]
    public void The_report_names_the_languages_in_which_a_finished_string_does_not_fit()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 5 });
        journey.ClosePopups();
        UiText label = new SceneObject("Label", Sight.Find<UiCanvas>()!.Transform, ui: true).Add<UiText>();
        label.Text = "Opens at level 6";
        (label.SizesItself, label.Wraps, label.SmallestSize, label.LargestSize) = (true, false, 10, 40);
        // At three quarters of the wanted width the English text still fits by shrinking, for
        // sizes may go from 40 down to 10, but the Russian one would have to go below 10.
        label.Rect.SetSize(new Vector2(label.PreferredWidth * 0.75f, 40));
        var report = new LayoutReport(journey.Phrasebook);

        report.CheckLabels();

        // The line has to end in the 6 of the label, which shows that the number was found in the
        // finished text and carried into the translation.
        Assert.Contains(report.Lines, static line => line.Contains("| LEVEL_UNLOCK_BASE | RU | TooSmall") && line.EndsWith('6'));
        Assert.DoesNotContain(report.Lines, static line => line.Contains("| EN |"));
        // The check must leave the label with the text it had.
        Assert.Equal("Opens at level 6", label.Text);
    }

    [Fact]
    public void A_label_without_an_id_has_to_fit_every_text_that_reads_alike_in_English()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 5 });
        UiText label = new SceneObject("Label", Sight.Find<UiCanvas>()!.Transform, ui: true).Add<UiText>();
        // Two phrases read "Send" in English. The label doesn't say which one it shows, so the
        // report has to try both, and each gets a line for French.
        label.Text = "Send";
        (label.SizesItself, label.Wraps, label.SmallestSize, label.LargestSize) = (true, false, 10, 40);
        label.Rect.SetSize(new Vector2(label.PreferredWidth / 2, 40));
        var report = new LayoutReport(journey.Phrasebook);

        report.CheckLabels();

        Assert.Contains(report.Lines, static line => line.Contains("| GLOBE_SEND | FR |"));
        Assert.Contains(report.Lines, static line => line.Contains("| HELP_SEND | FR |"));
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);
}
