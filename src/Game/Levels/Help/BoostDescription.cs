using Tilewind.Core.Components;
using Tilewind.Ui.Localization;

namespace Tilewind.Levels.Help;

/// <summary>The name and the use of one booster, below its picture.</summary>
public sealed class BoostDescription : QzvComponent
{
    [Authored]
    internal LocalizedTextPro[] _nameText = [];

    [Authored]
    internal LocalizedTextPro _descriptionText = null!;

    public void SetInfo(string nameTextId, string descriptionTextId)
    {
        foreach (LocalizedTextPro label in _nameText)
            label.SetTextId(nameTextId);

        _descriptionText.SetTextId(descriptionTextId);
    }
}
