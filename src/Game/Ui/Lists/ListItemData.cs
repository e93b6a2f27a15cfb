namespace Tilewind.Ui.Lists;

/// <summary>One entry of a <see cref="LoopScroll"/>.</summary>
/// <param name="model">The entry's data, passed unchanged to its row.</param>
/// <param name="template">The row component of a template; null for an entry without a row and without height.</param>
public readonly record struct ListItemData(object? model, ILoopScrollListItem? template);
