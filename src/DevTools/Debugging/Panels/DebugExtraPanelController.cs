/*
 * Gathers unrelated developer actions: video recording, basket days, configuration fetch, low
 * memory, leagues, the event override and an export of level dialogs. OnInit builds the rows, with
 * the league and override sections in methods of their own. The export is the longest path:
 * LinesOf turns each narrative row into numbered phrases, and GetNuxDialogsHandler sorts them and
 * copies them to the clipboard as text.
 */
using Engine.Devices;
using Engine.Storage;
using FBConfig;
using Tilewind.Config.Loading;
using Tilewind.Core.Culling;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.DevTools.Debugging.Levels;
using Tilewind.DevTools.Debugging.Screen;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Purchases.Baskets;
using Tilewind.Player;
using Tilewind.Ui.Localization;

namespace Tilewind.DevTools.Debugging.Panels;

/// <summary>The switches and actions that have no panel of their own.</summary>
internal sealed class DebugExtraPanelController : DebugPanelController
{
    private const string DefaultEventUid = "starcup";

    /// <summary>
    /// These texts are both the labels of the toggles and the values handed to
    /// SetOverrideGameEvent, "-none-" included.
    /// </summary>
    private static readonly string[] s_gameEventsOverrideUidsSubstrings =
        ["-none-", "starcup", "highrun", "collect", "sweepstakes"];

    private UiButton _toggleMatch3Recording = null!;

    /// <summary>
    /// Names what the next click will do, not the current state, so ToggleRecording has to set the
    /// caption again after switching.
    /// </summary>
    private static string RecordingText =>
        DebugMatch3Settings.IsDebugRecording ? "Disable Match3 Video Recording" : "Enable Match3 Video Recording";

    protected override void OnInit(DebugRows rows)
    {
        _toggleMatch3Recording = rows.Button(RecordingText, ToggleRecording);
        DebugRows baskets = rows.Line();
        baskets.Button("Short basket days", static () => IAPBasket.Debug = true);
        baskets.Button("Normal basket days", static () => IAPBasket.Debug = false);
        rows.Button("Fetch the configuration", FetchConfig);
        rows.Button("Report low memory", MemoryAdviceApi.OnLowMemory);
        rows.Button("Copy the level dialogs", GetNuxDialogsHandler);
        AddLeague(rows);
        AddOverrides(rows);
    }

    private void AddLeague(DebugRows rows)
    {
        rows.Heading("League");
        DebugRows line = rows.Line();
        UiInputField eventName = line.Input("Event", DefaultEventUid);
        GameEventStateProxy states = Player.GameEventStateProxy;
        // The event name is read when a league is picked, so the choice applies to whatever is
        // typed then. The league shown at first is that of DefaultEventUid, the field's starting
        // text. Index and enum value have to agree for the casts to work.
        line.Choice("Leagues", Enum.GetNames<League>(), league => states.SetCurrentLeague(eventName.Text, (League)league))
            .SetQuietly((int)states.GetCurrentLeague(DefaultEventUid));
    }

    private void AddOverrides(DebugRows rows)
    {
        rows.Heading("Event override");
        var events = Resolve<IGameEventManager>();
        // The toggles' callbacks share this list through StoreOverride, which looks at all of them
        // and not just at the one that changed.
        List<(string Text, UiToggle Toggle)> toggles = [];
        foreach (string text in s_gameEventsOverrideUidsSubstrings)
            toggles.Add((text, rows.Toggle(text, events.GetOverrideGameEvent() == text, _ => StoreOverride())));

        void StoreOverride()
        {
            // The first toggle that is on, in list order, decides: with "highrun" and "collect"
            // both on, "highrun" is stored. With none on, Find returns a default tuple whose Text
            // is null, and the empty text is stored.
            events.SetOverrideGameEvent(toggles.Find(static entry => entry.Toggle.IsOn).Text ?? "");
            Preferences.Save();
        }
    }

    private void ToggleRecording()
    {
        DebugMatch3Settings.SetDebugRecording(!DebugMatch3Settings.IsDebugRecording);
        _toggleMatch3Recording.Caption.Text = RecordingText;
    }

    private void FetchConfig()
    {
        Resolve<IConfigsLoader>().SendLoadConfigsCommand();
        Resolve<IAccountManager>().SendLoginCommand(applyChangesImmediately: false, callback: null);
    }

    private void GetNuxDialogsHandler()
    {
        var ordering = Resolve<ILevelsOrderingManager>();
        // Lines follow the game's level order. The uid comes next, so that levels with an equal
        // sort order don't mix their lines, and the phrase number last. A missing configuration
        // yields no lines.
        IEnumerable<NuxDialogData> lines = (Config.Get<LevelNarrativeConfig>()?.Values ?? [])
            .SelectMany(LinesOf)
            .OrderBy(line => ordering.GetLevelSortOrder(line.LevelUid))
            .ThenBy(static line => line.LevelUid, StringComparer.Ordinal)
            .ThenBy(static line => line.SortOrder);
        // Join calls ToString on each record, so the override in NuxDialogData sets the export
        // format.
        Clipboard.Text = string.Join('\n', lines);
        EngineLog.Info("Copied to clipboard");
    }

    private IEnumerable<NuxDialogData> LinesOf(LevelNarrativeConfig row)
    {
        // A dialog that can't be found is logged and gives no lines; the export goes on with the
        // other levels.
        if (Config.Get<NarrativeDialogConfig>() is not { } dialogs
            || !dialogs.TryGetValue(row.Dialog ?? "", out NarrativeDialogConfig dialog))
        {
            EngineLog.Error("Couldn't find dialog with uid: " + row.Dialog);
            return [];
        }

        var localization = Resolve<ILocalizationManager>();
        // Missing phrases are dropped before the second Select numbers the rest, so the numbers
        // have no gaps: if the second of three is null, the others get 1 and 2.
        return Enumerable.Range(0, dialog.DialogLength)
            .Select(index => dialog.Dialog(index)?.Text)
            .OfType<string>()
            .Select((text, index) =>
                new NuxDialogData(dialog.Uid, row.LevelUid, text, localization.getLocalizedText(text), index + 1));
    }

    /// <summary>One phrase of a level's dialog, as a line of the export.</summary>
    private sealed record NuxDialogData(string Uid, string? LevelUid, string LocalizationUid, string EnglishText, int SortOrder)
    {
        /// <summary>
        /// SortOrder is left out of the text, as it serves only the sorting.
        /// </summary>
        public override string ToString() => $"narrative;{Uid};{LevelUid};{LocalizationUid};{EnglishText}";
    }
}
