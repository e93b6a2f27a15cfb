/*
 * Offers one button template per listed event look, and cuts the suffix off a template's name to
 * get the event uid back.
 */
using Tilewind.Meta.TeamEvents.Looks;

namespace Tilewind.Meta.TeamEvents.Buttons;

[TemplateFamily]
internal static class TeamEventHudTemplates
{
    private const string Suffix = "_hud";

    public static IReadOnlyList<string> Names { get; } = [RoadTripLook.Uid + Suffix, TugOfWarLook.Uid + Suffix];

    public static SceneObject Build(UiBuilder ui, string name) => TeamEventHud.Build(ui, name[..^Suffix.Length]);
}
