/*
 * Checks the expressions and actions written in the rows, the rewards of products and the names
 * used by promotions. FindScripts picks the scripts out of a row by its type, going into nested
 * rows through Inside, and FindError judges each one by its Use. GrantsSomething looks at
 * products, and PromotionChecker at promotions. Run joins the three lists of mistakes and throws
 * them together.
 */
using FBConfig;
using Tilewind.ContentBuilder.Building;
using Tilewind.Formats.Tables.Values;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Promotions;
using Tilewind.Meta.Scripting.Actions;
using Tilewind.Meta.Scripting.Conditions;

namespace Tilewind.ContentBuilder.Configs;

/// <summary>Refuses rows with an expression that does not compile, or with an action that the game does not know.</summary>
public sealed class ScriptStep(IReadOnlyCollection<string> rowFiles) : BuildStep
{
    private readonly ExpressionChecker _checker = new();

    /// <summary>
    /// Decides how FindError treats a script: conditions and numbers go to the expression checker,
    /// which is told whether a number is wanted, while actions are looked up by name.
    /// </summary>
    private enum Use
    {
        Condition,
        Number,
        Action,
    }

    public override string Name => "config-scripts";

    public override IReadOnlyCollection<string> Inputs => rowFiles;

    public override void Run(StepOutput output)
    {
        // Empty scripts are skipped, so a field may be left out. The script's own text is passed
        // to Mistake, so that the error lands on its line within the row where the text can be
        // found.
        List<ContentException> mistakes =
        [
            .. from file in rowFiles.Select(RowFile.Read)
            from row in file.Rows
            from script in FindScripts(row.Value)
            where !string.IsNullOrEmpty(script.Text)
            let error = FindError(script)
            where error is not null
            select file.Mistake(row.Key, script.Text!, $"{file.RowType.Name}, row {row.Key}, field {script.Field}: {error}"),
            .. from file in rowFiles.Select(RowFile.Read)
               from row in file.Rows
               where row.Value is IAPStoreMarketItemConfigT product && !GrantsSomething(product)
               select file.Mistake(row.Key, row.Key, $"{file.RowType.Name}, row {row.Key}: the product grants nothing"),
            .. TemplateLoop.Collect(FindUnknownNamesOfPromotions()),
        ];
        if (mistakes.Count > 0)
            throw new AggregateException(mistakes);
    }

    /// <summary>
    /// Regular currency needs a positive amount. The type Other needs at least one reward or a
    /// reward expression, and products of further types count as granting nothing.
    /// </summary>
    private static bool GrantsSomething(IAPStoreMarketItemConfigT product) => (IapType)product.Type switch
    {
        IapType.RegularCurrency => product.Amount > 0,
        IapType.Other => product.RewardOrdered is { Reward.Count: > 0 } or { Expression.Length: > 0 },
        _ => false,
    };

    /// <summary>
    /// A row type that is not listed yields no scripts, so a new type with expressions must be
    /// added here. An activation call is split at each semicolon and its parts are checked as
    /// conditions: "a;b;" gives "a", "b" and an empty part, which Run skips. A lock item counts
    /// only if its condition type is Predicate, and then only its first argument is checked.
    /// </summary>
    private static IEnumerable<Script> FindScripts(object row) => row switch
    {
        QuestConfigT quest => [new("enable_condition", quest.EnableCondition), .. Inside(quest.ObjectivesFb)],
        QuestObjectiveConfigT objective =>
        [
            new("complete_condition", objective.CompleteCondition),
            new("message_filter", objective.MessageFilter),
            new("progress_condition", objective.ProgressCondition, Use.Number),
        ],
        IAPStoreCategoryConfigT category => [new("predicate", category.Predicate), .. Inside(category.Items)],
        IAPStoreItemConfigT pack => [new("predicate", pack.Predicate)],
        IAPStoreMarketItemConfigT product => [new("expression", product.RewardOrdered?.Expression)],
        UnifiedPromotionConfigT promotion =>
        [
            new("start_condition", promotion.StartCondition),
            new("end_condition", promotion.EndCondition),
            new("autoshow_condition", promotion.AutoshowCondition),
            .. (promotion.ActivationCall ?? "").Split(';').Select(static call => new Script("activation_call", call)),
            .. Actions("autoshow_actions", promotion.AutoshowActions),
            .. Actions("hud_actions", promotion.HudActions),
            .. Actions("banner_actions", promotion.BannerActions),
        ],
        AutoPopupPriorityConfigT popups => Inside(popups.Priorities),
        PriorityConfigT popup => [new("auto_popup_condition", popup.AutoPopupCondition)],
        LockItemConfigT { ConditionType: nameof(LockConditionType.Predicate) } item => [new("args", item.Args?.FirstOrDefault())],
        LevelNarrativeConfigT story => [new("take_me_uid", story.TakeMeUid, Use.Action)],
        _ => [],
    };

    /// <summary>
    /// Sends nested rows back through FindScripts, so they need their own case there. A list that
    /// is not set gives no scripts.
    /// </summary>
    private static IEnumerable<Script> Inside(IEnumerable<object>? rows) => rows?.SelectMany(FindScripts) ?? [];

    private static IEnumerable<Script> Actions(string field, IEnumerable<ActionItemT>? actions) =>
        actions?.Select(item => new Script(field, item.Action, Use.Action)) ?? [];

    /// <summary>
    /// All files are read into a list first, because a promotion in one file may name a product in
    /// another. The checker gets a function that says whether a product with exactly that uid
    /// exists in the source rows.
    /// </summary>
    private IEnumerable<ContentException> FindUnknownNamesOfPromotions()
    {
        List<RowFile> files = [.. rowFiles.Select(RowFile.Read)];
        var checker = new PromotionChecker(
            uid => files.Exists(file => file.RowType == typeof(IAPStoreMarketItemConfig) && file.Rows.ContainsKey(uid)));
        return from file in files
               from row in file.Rows
               where row.Value is UnifiedPromotionConfigT
               from unknown in checker.FindUnknownNames((UnifiedPromotionConfigT)row.Value)
               select file.Mistake(row.Key, unknown.Name, $"{file.RowType.Name}, row {row.Key}: {unknown.Mistake}");
    }

    /// <summary>
    /// Returns null if the script is in order. The text must not be null, which Run ensures by
    /// filtering out empty scripts first.
    /// </summary>
    private string? FindError(Script script)
    {
        if (script.Use != Use.Action)
            return _checker.FindError(script.Text!, script.Use == Use.Number);

        // The fallback is turned off because the check relies on null for an unknown name.
        bool isKnown = SimpleActionController.GetAction(script.Text, useFallback: false) is not null;
        return isKnown ? null : $"Unknown action '{script.Text}'";
    }

    /// <summary>
    /// Field serves only for the message. Use defaults to Condition, so FindScripts must state it
    /// for numbers and actions.
    /// </summary>
    private readonly record struct Script(string Field, string? Text, Use Use = Use.Condition);
}
