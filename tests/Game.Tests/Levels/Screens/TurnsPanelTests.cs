/*
 * Checks the panel that shows the moves left, and the number text that shows a score. The test
 * class is its own vibration service: it is registered in the context before the panel is copied
 * from its template, and counts the knocks that the panel asks for. Time is run by hand on the
 * stage, so a running animation can be looked at or interrupted.
 */
using Engine.Scene;
using Engine.Templating;
using Engine.Testing;
using Engine.Ui;
using Tilewind.App.Contexts;
using Tilewind.Levels.Screens;
using Tilewind.Services.Haptics;
using Tilewind.Ui;

namespace Tilewind.Tests.Levels.Screens;

public sealed class TurnsPanelTests : IVibrationsWrapper, IDisposable
{
    private readonly TestStage _stage = new();
    private readonly TurnsPanelController _panel;
    private int _knocks;

    public TurnsPanelTests()
    {
        EngineContext context = new();
        context.AddServiceToRegister<IVibrationsWrapper>(this);
        context.RegisterContext(null);
        // The root context is set before the panel is made, because the panel gets its services
        // from there.
        ContextedUiBehaviour.SetupRootContext(context);
        SceneObject panel = Templates.Copy(Templates.Get(TurnsPanelTemplate.Name)!, _stage.Canvas.Transform, active: true);
        _panel = panel.Get<TurnsPanelController>()!;
    }

    public bool Enabled => true;

    private string Number => _panel._numberText.Text;

    [Theory]
    [InlineData(6, false)]
    [InlineData(5, true)]
    [InlineData(1, true)]
    [InlineData(0, false)]
    public void Few_moves_throb(int moves, bool throbs)
    {
        // The panel first throbs at 3 moves, so the cases with 6 and 0 show that a running throb
        // is stopped and the scale set back to 1.
        _panel.Setup(3);
        _stage.Run(0.2);
        Assert.NotEqual(1, _panel.TextTargetTransform.LocalScale.X);

        _panel.Setup(moves);
        _stage.Run(0.1);
        Assert.Equal(throbs, _panel.TextTargetTransform.LocalScale.X != 1);
        Assert.Equal($"{moves}", Number);
    }

    [Fact]
    public void Added_moves_are_counted_with_a_knock_each_until_the_next_change()
    {
        // Counting from 0 to 5 takes the returned 2 seconds and gives one knock for each move, so
        // 5 in all.
        Assert.Equal(2, _panel.AnimateNewMoves(5, 0, hasHaptics: true));
        _stage.Run(0.1);
        Assert.Equal("0", Number);
        _stage.Run(2);
        Assert.Equal(("5", 5), (Number, _knocks));

        _panel.AnimateNewMoves(5, 5, hasHaptics: false);
        _stage.Run(0.5);
        // A new number set in the middle of the count ends it. The text must still be 9 after the
        // time of the count has passed, and without haptics the knocks stay at 5.
        _panel.Setup(9);
        _stage.Run(2);
        Assert.Equal(("9", 5), (Number, _knocks));
    }

    /// <summary>
    /// A shown 0 stays 0 without an error, while a text that is no number is left as it is and logs
    /// one.
    /// </summary>
    [Theory]
    [InlineData("12", "11", 0)]
    [InlineData("0", "0", 0)]
    [InlineData("", "", 1)]
    public void One_move_less_never_goes_below_zero(string shown, string expected, int errors)
    {
        _panel._numberText.Text = shown;
        _panel.ReduceTextNumber();
        Assert.Equal((expected, errors), (Number, _stage.Errors.Count));
        // The error of the empty text is expected, so it is dropped before the stage is disposed.
        _stage.ForgetErrors();
    }

    [Theory]
    [InlineData(true, true, "1 500/2 000")]
    [InlineData(false, true, "1500/2000")]
    [InlineData(true, false, "1 500")]
    public void Numbers_are_grouped_and_show_their_maximum(bool groups, bool hasMaximum, string expected)
    {
        AnimatableNumberText number = _stage.Wired<AnimatableNumberText>(made =>
        {
            made.SceneObject.Add<UiText>();
            (made._commaFormatting, made._slashMaxFormat) = (groups, hasMaximum);
        });
        number.SetScoreInstant(1500);
        // The maximum is set after the score and must appear without another call. When the slash
        // form is off, it is accepted but not shown.
        number.SetMaxScore(2000);
        Assert.Equal(expected, number.SceneObject.Get<UiText>()!.Text);
    }

    public void Dispose() => _stage.Dispose();

    public void SetEnabled(bool value)
    {
    }

    /// <summary>
    /// Counts each single knock, whatever its type.
    /// </summary>
    public void PlayHaptic(ImpactPreset type, bool allowMultiple) => _knocks++;

    public void PlayHapticSequence(ImpactPreset type, int count, float duration)
    {
    }
}
