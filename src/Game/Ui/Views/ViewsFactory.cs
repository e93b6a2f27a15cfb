using Tilewind.Core.Containers;

namespace Tilewind.Ui.Views;

/// <summary>Makes controllers by the type of their views.</summary>
public sealed class ViewsFactory<TViewType> : Factory<TViewType, IController>
    where TViewType : struct, Enum;
