using FBConfig;
using Tilewind.Formats.Messages.Save;

namespace Tilewind.Meta.Quests;

/// <summary>A part of a quest whose actions are to be carried out.</summary>
public sealed record ObjectiveActionsData(QuestObjectiveConfig ObjectiveConfig, PBObjectiveProgress ObjectiveProgress);
