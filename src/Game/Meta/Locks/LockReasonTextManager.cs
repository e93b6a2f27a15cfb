/*
 * Turns a lock row into the localized text shown to the player. The condition type and the
 * requested form make up the text key, and the row's first argument fills the text. Two conditions
 * can leave this path: a predicate may bring a text of its own, and a location has none. For a
 * level condition the uid is first replaced by the level's display name.
 */
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Match3.Model.Levels;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.Locks;

/// <summary>Tells the player why something is locked.</summary>
public sealed class LockReasonTextManager(
    ILocalizationManager localizationManager, IConfig config, ILevelsOrderingManager levelsOrderingManager)
{
    private readonly IDictionary<string, ProgressionLevelConfig>? _levelConfigs = config.Get<ProgressionLevelConfig>();

    public string GetTextReason(LockItemConfig lockConfig, LockReasonTextType lockReasonTextType)
    {
        string argument = LockRows.GetFirstArg(lockConfig);
        LockConditionType condition = LockRows.GetCondition(lockConfig);
        // A predicate's argument can itself be a text key. If no such text exists, the general
        // LOCKTYPE_PREDICATE key is used with the raw argument.
        if (condition == LockConditionType.Predicate && localizationManager.ContainsLocalizableText(argument))
            return localizationManager.getLocalizedText(argument);

        if (condition == LockConditionType.Location)
            return "";

        if (condition == LockConditionType.Match3Level)
        {
            if (string.IsNullOrWhiteSpace(argument))
                return "";

            argument = GetLevelName(argument);
        }

        string ending = lockReasonTextType switch
        {
            LockReasonTextType.Short => "_SHORT",
            LockReasonTextType.Action => "_ACTION",
            _ => "",
        };
        // Match3Level with Short gives LOCKTYPE_MATCH3LEVEL_SHORT, while Long adds no ending.
        string textId = $"LOCKTYPE_{condition.ToString().ToUpperInvariant()}{ending}";
        return localizationManager.getLocalizedTextWithArgs(textId, argument);
    }

    private string GetLevelName(string levelUid)
    {
        if (_levelConfigs?.ContainsKey(levelUid) == true)
            return levelsOrderingManager.GetLevelName(levelUid);

        QzvDebug.LogError(LogCat.General, $"Couldn't find {levelUid} in LevelConfig");
        // The level is then named by the digits in its uid: level_12 becomes 12, and a uid without
        // digits gives an empty name.
        return string.Concat(levelUid.Where(char.IsAsciiDigit));
    }
}
