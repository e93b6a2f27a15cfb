/*
 * Writes the number it is given into its text, 25 as "+25", and plays the main clip from the
 * template. OverlayEffectRenderer calls Apply after the pooled effect is launched.
 */
using System.Globalization;
using Engine.Clips;
using Tilewind.App.Logging;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Effects.Overlays;

/// <summary>Shows the amount of a reward where its icons start.</summary>
public sealed class IncrementNumberTextEffectController : QzvComponent, IParamsAppliable
{
    private const string DefaultNumberMask = "+{0}";

    [Authored]
    internal UiText _text = null!;

    [Authored]
    internal Animator _animator = null!;

    public void Apply(IAdditionalEffectParams parameters)
    {
        // Parameters of another type are logged and leave text and animation as they were.
        if (parameters is not IncrementNumberTextParams amount)
        {
            QzvDebug.LogError(LogCat.General, $"WRONG TYPE: {GetType().Name} should not accept {parameters.GetType().Name}");
            return;
        }

        // The pooled object serves many spawns, so the clip is played anew for each amount.
        _animator.Play(Animator.MainState);
        _animator.Advance(0);
        _text.Text = string.Format(CultureInfo.InvariantCulture, DefaultNumberMask, amount.Number);
    }
}
