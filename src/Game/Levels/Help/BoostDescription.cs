/*
 * Writes the text ids of one booster into the labels of its description; the name goes to each
 * label in the array, so an empty array leaves only the description to be set.
 */
using Tilewind.Core.Components;
using Tilewind.Ui.Localization;

namespace Tilewind.Levels.Help;

/// <summary>Shows a booster's name and description below its icon.</summary>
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
