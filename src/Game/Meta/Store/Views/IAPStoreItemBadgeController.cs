using Tilewind.Core.Components;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.Store.Views;

/// <summary>Holds the label of a badge on an entry.</summary>
public sealed class IAPStoreItemBadgeController : QzvComponent
{
    [Authored]
    internal LocalizedTextPro _descriptionText = null!;
}
