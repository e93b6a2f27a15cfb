/*
 * Composes a deep link address from an action and a parameter text, using DeepLinkFactory. Editing
 * either input rebuilds the address, and a sample button fills both inputs at once. The validation
 * toggle writes a static flag of BrainCloudManager, which stays as set after the panel closes.
 */
using Tilewind.Backend.BrainCloud;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.DevTools.Debugging.Screen;
using Tilewind.Services.DeepLinks;

namespace Tilewind.DevTools.Debugging.Panels;

/// <summary>Builds the address of a deep link from its action and parameters.</summary>
internal sealed class DebugDeepLinkPanelController : DebugPanelController
{
    private static readonly (string Action, string ActionParam)[] s_testDeepLinks =
    [
        ("modal", "action=SettingsModal"),
        ("promo", "action=continue_level_flow"),
        ("gift", "uid=welcome"),
    ];

    protected override void OnInit(DebugRows rows)
    {
        UiInputField action = rows.Input("Action");
        UiInputField actionParam = rows.Input("Parameters");
        UiInputField deepLinkText = rows.Input("Address");
        action.Changed.Add(_ => RefreshDeepLinkText());
        actionParam.Changed.Add(_ => RefreshDeepLinkText());
        rows.Toggle(
            "Take every link as valid",
            BrainCloudManager.DebugIgnoreDeeplinkValidation,
            static isOn => BrainCloudManager.DebugIgnoreDeeplinkValidation = isOn);
        rows.Heading("Samples");
        // Each button is labelled with its finished address. A click sets the action first and the
        // parameters second, and the address follows through the Changed handlers.
        foreach ((string Action, string ActionParam) link in s_testDeepLinks)
            rows.Button(DeepLinkFactory.GenerateUrl(link.Action, link.ActionParam), () => (action.Text, actionParam.Text) = link);

        // Rebuilds the address from both inputs, whichever one changed, so the two handlers can
        // share it.
        void RefreshDeepLinkText() => deepLinkText.Text = DeepLinkFactory.GenerateUrl(action.Text, actionParam.Text);
    }
}
