/*
 * Builds the league button in code and fills the authored fields of CompetitionEventsHud, whose
 * methods later set the texts, the ribbon colour and what is visible. The two arrows share one
 * spot, as do the two factors, because the button shows at most one of each pair.
 */
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.Hud;
using Tilewind.Ui.Effects.Paths;
using Tilewind.Ui.Look;
using Tilewind.Ui.Rewards;
using Tilewind.Ui.Widgets.Palettes;

namespace Tilewind.Meta.GameEvents.LeagueButton;

[Template("CompetitionEventsHud")]
internal static class CompetitionEventsHudTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.HudButton<CompetitionEventsHud>(
        "competition", "trophy", GenericHudComponent.OpenLocUid, (button, face) =>
        {
            SceneObject icon = face.Transform.Find("Icon")!.SceneObject;
            icon.AddFlightTarget(FlightPaths.CompetitionScore);
            // ButtonAction plays a sound of its own, so the standard one would be heard on top of
            // it.
            face.Get<LookButton>()!.WithoutTapSound();
            button._eventImage = icon.Get<UiImage>()!;
            button._eventImageBg = ui.Icon(face, "Glow", "league-glow", 112, new(0, 5));
            // Created after the icon, the glow has to be moved behind it.
            button._eventImageBg.Transform.MoveToBack();
            // One scheme for each League value, so ApplyColorScheme finds a match for every
            // defined league.
            button._colorSchemes = [.. Enum.GetValues<League>().Select(SchemeOf)];
            button._fireFx = ui.Sparkles(icon, 90).SceneObject;

            button._rankHolder = ui.Icon(face, "Rank", "league-rank", 56, new(-50, 50)).SceneObject;
            button._actualRank = ui.Value(button._rankHolder, "Place", "", TextStyle.Amount with { Size = 34 }, new(46));
            button._upArrow = ui.Icon(button._rankHolder, "Up", "league-up", 34, new(-10, -40)).SceneObject;
            button._downArrow = ui.Icon(button._rankHolder, "Down", "league-down", 34, new(-10, -40)).SceneObject;
            button._rankUpdateFX = ui.Sparkles(button._rankHolder, 60).SceneObject;

            button._multiplierImageBg = ui.Icon(face, "Multiplier", "league-multiplier", 54, new(52, -18));
            SceneObject multiplier = button._multiplierImageBg.SceneObject;
            TextStyle factor = TextStyle.Counter with { Size = 28 };
            button._multiplierValue = ui.Value(multiplier, "Factor", "", factor, new(50));
            button._previousMultiplierValue = ui.Value(multiplier, "PreviousFactor", "", factor, new(50));
            // These must be the trigger names that StartHighlight sets, or the bump would not
            // play.
            button._multiplierAnimator =
                multiplier.AddBump(CompetitionEventsHud.SlideInTrigger, CompetitionEventsHud.SlideInNoMultiplierTrigger);
            // The rank badge serves as the only ribbon. Outside the event with its own colour it
            // keeps the default white.
            button._ribbonImages = [button._rankHolder.Get<UiImage>()!];
            button._ribbonColorDeduriDozave = LookColors.BrassLight;
            button._scoreMultiplierHolder =
                ui.Value(face, "Doubled", "x2", TextStyle.Gold with { Size = 44 }, new(80, 56), new(0, 60)).SceneObject;
            // Stays hidden until StartHighlight meets an appended score.
            button._scoreMultiplierHolder.SetActive(false);
        });

    private static ColorScheme SchemeOf(League league) =>
        new() { League = league, BgColor = ColorOf(league), MultiplierColor = ColorOf(league) };

    /// <summary>
    /// Leagues other than Golden and Fire share the last colour.
    /// </summary>
    private static Tint ColorOf(League league) => Tint.Parse(league switch
    {
        League.Golden => "FFC444",
        League.Fire => "FF6A4D",
        _ => "9CC4DC",
    });
}
