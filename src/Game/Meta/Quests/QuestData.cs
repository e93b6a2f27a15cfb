using FBConfig;

namespace Tilewind.Meta.Quests;

/// <summary>A quest that a message is about.</summary>
public sealed record QuestData(QuestConfig QuestConfig);
