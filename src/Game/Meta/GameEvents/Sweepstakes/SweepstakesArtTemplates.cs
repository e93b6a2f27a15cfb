/*
 * Lists the names of the pack's templates and builds the template for a given name. Names and
 * Build share one naming form, prefix, kind and number joined by underscores, so a change to one
 * must be matched in the other. Build takes the name apart and hands the number to the builder of
 * that kind. The eligibility and email banners share BuildStage for their background and prize,
 * and add their own texts on top.
 */
using System.Numerics;
using Tilewind.Core.Extensions;
using Tilewind.Meta.GameEvents.Sweepstakes.Widget;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.GameEvents.Sweepstakes;

/// <summary>The templates of the resource pack "sweepstakes": its three kinds of banner, and its info page.</summary>
[TemplateFamily]
internal static class SweepstakesArtTemplates
{
    public const int Milestones = 3;

    private const string Prefix = "sweepstakes_";

    /// <summary>
    /// Gives twelve names: the info page, three milestone banners numbered 1 to 3, and four each of
    /// the eligibility and email banners, which also have a number 0 for no milestone reached.
    /// </summary>
    public static IEnumerable<string> Names =>
    [
        Prefix + GameEventResKeys.InfoLayoutMain,
        .. Numbered(GameEventResKeys.MilestoneBanner, first: 1),
        .. Numbered(GameEventResKeys.EligibilityMilestoneBanner, first: 0),
        .. Numbered(GameEventResKeys.EmailMilestoneBanner, first: 0),
    ];

    public static SceneObject Build(UiBuilder ui, string name)
    {
        // The number follows the last underscore, so a kind may contain underscores itself. The
        // kind is what lies between the prefix and that underscore.
        int split = name.LastIndexOf('_');
        int number = name[(split + 1)..].GetIntNumber();
        // A name whose kind is none of the three banners gets the info page.
        return name[Prefix.Length..split] switch
        {
            GameEventResKeys.MilestoneBanner => BuildWidgetBanner(ui, number),
            GameEventResKeys.EligibilityMilestoneBanner => BuildEligibilityBanner(ui, number),
            GameEventResKeys.EmailMilestoneBanner => BuildEmailBanner(ui, number),
            _ => TutorialPages.Of(
                "SWEEPSTAKES_NAME",
                ("ticket", "SWEEPSTAKES_INFO_WIN"),
                ("login-calendar", "SWEEPSTAKES_INFO_DAILY"),
                (IconOf(Milestones), "SWEEPSTAKES_INFO_PRIZES")),
        };
    }

    /// <summary>Returns the id of the text that lists a milestone's prize. The last milestone is the first place.</summary>
    public static string PrizeTextOf(int number) => $"SWEEPSTAKES_PRIZE_INFO_{Milestones + 1 - number}";

    /// <summary>
    /// The count shrinks as the start rises, so the last number is always Milestones: first 1 gives
    /// 1, 2, 3 and first 0 gives 0, 1, 2, 3.
    /// </summary>
    private static IEnumerable<string> Numbered(string kind, int first) =>
        Enumerable.Range(first, Milestones + 1 - first).Select(number => $"{Prefix}{kind}_{number}");

    /// <summary>
    /// Number 0 has no milestone icon and shows the ticket instead.
    /// </summary>
    private static string IconOf(int number) => number == 0 ? "ticket" : $"{Prefix}{GameEventResKeys.MilestoneIcon}_{number}";

    private static SceneObject BuildWidgetBanner(UiBuilder ui, int number)
    {
        SceneObject page = ui.Root();
        SweepstakesGameEventWidgetTemplate.AddHeader(ui, page, titleLeft: -156);
        ui.Icon(page, "Prize", IconOf(number), 140, new(-240, 0));
        TextStyle style = SweepstakesLook.Headline with { Size = 44 };
        // Prize texts count places, not milestones: banner 1 shows text 3, and banner 3 shows text
        // 1.
        ui.Label(page, "Text", PrizeTextOf(number), style, new(460, 64), new(74, -22), TextAlignment.MiddleLeft);
        return page;
    }

    private static SceneObject BuildEligibilityBanner(UiBuilder ui, int number)
    {
        // Title and subtitle start empty. The item view exposes their localized texts and the
        // button, so that the code showing the banner can fill them.
        SceneObject page = BuildStage(ui, number);
        return page.Add<SweepstakesItemView>(item =>
        {
            item.BannerButton = ui.TouchArea(page).SceneObject.Add<UiButton>();
            item.TitleId = ui.Paragraph(page, "Title", "", SweepstakesLook.Headline, new(440, 140), new(166, 34))
                .SceneObject.Add<LocalizedTextPro>();
            item.SubTitleId =
                ui.Paragraph(page, "Subtitle", "", SweepstakesLook.Caption with { Size = 34 }, new(440, 130), new(166, -104))
                .SceneObject.Add<LocalizedTextPro>();
        }).SceneObject;
    }

    private static SceneObject BuildEmailBanner(UiBuilder ui, int number)
    {
        SceneObject page = BuildStage(ui, number);
        ui.Icon(page, "Mail", "mail", 170, new(166, 44));
        ui.Paragraph(page, "Text", "SWEEPSTAKES_EMAIL_BANNER", SweepstakesLook.Caption, new(440, 130), new(166, -100));
        return page;
    }

    private static SceneObject BuildStage(UiBuilder ui, int number)
    {
        // Rays and prize share this point left of the centre, so the rays spread from behind the
        // prize and the right side stays free for texts.
        var place = new Vector2(-226, -24);
        SceneObject page = ui.Root();
        page.Add<UiClip>();
        // The sky must not catch the pointer, as it is only a background.
        ui.Image(page, "Sky", LookPictures.Find(SweepstakesLook.Sky)).CatchesPointer = false;
        ui.Rays(page, 620, place);
        ui.Floating(page, "Prize", IconOf(number), 320, place);
        return page;
    }
}
