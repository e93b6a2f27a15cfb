using Tilewind.Core.Components;

namespace Tilewind.Ui.Currencies;

/// <summary>Holds the label of a template that shows a change of a number.</summary>
public sealed class TextNumberDeltaAnimation : QzvComponent
{
    [Authored]
    internal UiText? _text;
}
