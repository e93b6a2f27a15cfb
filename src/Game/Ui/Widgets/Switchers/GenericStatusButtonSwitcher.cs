using Tilewind.Ui.Modals.Messages;

namespace Tilewind.Ui.Widgets.Switchers;

/// <summary>Shows the buttons that a message was opened with.</summary>
public sealed class GenericStatusButtonSwitcher : SceneObjectSetActiveSwitcher<GenericStatusButtonTypes>;
