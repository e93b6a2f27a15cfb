namespace Tilewind.Meta.Promotions;

/// <summary>A named action of a promotion.</summary>
/// <param name="ActionUid">The action's name, in any letter case.</param>
/// <param name="ActionParams">Null if the action has none.</param>
public readonly record struct PromotionAction(string ActionUid, IReadOnlyDictionary<string, string>? ActionParams = null);
