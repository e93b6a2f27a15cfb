using FBConfig;
using Tilewind.Formats.Messages.Save;

namespace Tilewind.Meta.Quests;

/// <summary>A part of a quest, and how far the player is with it.</summary>
public sealed record ObjectiveData(QuestObjectiveConfig ObjectiveConfig, QuestConfig QuestConfig, PBObjectiveProgress Progress);
