using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Behaviours;

/// <summary>Marks the object that explains the super boost.</summary>
public sealed class SuperBoostInfo : QzvComponent;
