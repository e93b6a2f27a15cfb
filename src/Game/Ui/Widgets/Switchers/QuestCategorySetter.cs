using Tilewind.Meta.Quests;

namespace Tilewind.Ui.Widgets.Switchers;

/// <summary>Shows the objects of one quest category.</summary>
public sealed class QuestCategorySetter : SceneObjectSetActiveSwitcher<QuestCategory>;
