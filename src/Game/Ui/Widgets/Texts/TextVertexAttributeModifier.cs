/*
 * Moves, turns, scales or recolours the characters of a label in small timed steps. PlayAnimation
 * stops the running routine, puts the characters back and starts the iterator of the chosen mode.
 * An effect works out each step from the laid-out characters after a reset, so changes do not pile
 * up; what must last between steps, such as angles or colours, lives in the locals of its
 * iterator. Most of the movement passes through UpdateMesh, while colours and line shakes change
 * the characters directly. MTextComponent must be set before any of this runs.
 */
using System.Collections;
using System.Numerics;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Texts;

/// <summary>Animates the characters of a label. One effect runs at a time.</summary>
public sealed class TextVertexAttributeModifier : QzvComponent
{
    /// <summary>
    /// Jitter, Dangle and Reveal count up to and including this, so they make 10,000 steps or
    /// passes. They end without a reset, and the last pose stays.
    /// </summary>
    private const int LastStep = 9999;
    /// <summary>
    /// Steps in which the wave travels the length of the curve from 0 to 1; at 0.015 seconds a step
    /// that is 0.75 seconds.
    /// </summary>
    private const int WaveSteps = 50;
    /// <summary>
    /// Steps from one extreme to the other at speed 1; at 0.05 seconds a step that is 1.25 seconds.
    /// </summary>
    private const int DangleStepsPerSwing = 25;
    /// <summary>
    /// Six frames of 15 degrees make 90, at which a character stands edge-on and cannot be seen.
    /// </summary>
    private const int RevealFrames = 6;
    private const float RevealDegreesPerFrame = 15;
    private const float EmptyTextSeconds = 0.25f;
    private const float ColorStepSeconds = 0.05f;
    private const float StepSeconds = 0.1f;
    private const float WarpPauseSeconds = 0.025f;
    /// <summary>
    /// The distance along the curve, as a share of the text width, over which Bend measures the
    /// slope.
    /// </summary>
    private const float SlopeSample = 0.0001f;

    [Authored]
    public bool PlayWhenEnabled { get; set; } = true;

    [Authored]
    public UiText MTextComponent { get; set; } = null!;

    /// <summary>
    /// Read when Play is called; setting it does not change a running effect.
    /// </summary>
    [Authored]
    public AnimationMode MeshAnimationMode { get; set; } = AnimationMode.Wave;

    /// <summary>The shape of the wave and of the warp.</summary>
    [Authored]
    public Curve VertexCurve { get; set; } = new(new(0, 0), new(0.25f, 2), new(0.5f, 0), new(0.75f, 2), new(1, 0));

    /// <summary>Scales the turns of the jitter.</summary>
    [Authored]
    public float AngleMultiplier { get; set; } = 1;

    /// <summary>Scales the time between the steps of the jitter.</summary>
    [Authored]
    public float SpeedMultiplier { get; set; } = 1;

    /// <summary>Scales the offsets of the wave, the jitter and the warp.</summary>
    [Authored]
    public float CurveScale { get; set; } = 1;

    /// <summary>Seconds between the steps of the wave.</summary>
    [Authored]
    public float WaveSpeed { get; set; } = 0.015f;

    /// <summary>Seconds between the steps of the dangling.</summary>
    [Authored]
    public float DangleRefresh { get; set; } = 0.05f;

    /// <summary>The smallest and the largest swing of a character, in degrees.</summary>
    [Authored]
    public Vector2 DanglingRange { get; set; } = new(10, 25);

    /// <summary>The smallest and the largest speed of a swing.</summary>
    [Authored]
    public Vector2 DanglingSpeed { get; set; } = new(1, 3);

    /// <summary>Scales the size changes of the shakes.</summary>
    [Authored]
    public float ScaleMultiplier { get; set; } = 1;

    /// <summary>Scales the turns of the shakes.</summary>
    [Authored]
    public float RotationMultiplier { get; set; } = 1;

    /// <summary>
    /// Read from the layout each time, so running effects notice when the text gets longer or
    /// shorter.
    /// </summary>
    private int CharacterCount => MTextComponent.Layout.Characters.Length;

    public void Play() => PlayAnimation(MeshAnimationMode);

    /// <summary>Stops the running effect and starts another; an unknown mode starts nothing.</summary>
    public void PlayAnimation(AnimationMode mode)
    {
        Stop();
        // Calling an iterator method only creates it; its body runs once StartRoutine steps it.
        // Both shakes share one loop: at a multiplier of 1 the lines turn by up to 0.25 degrees in
        // ShakeA and 1 degree in ShakeB.
        IEnumerator? effect = mode switch
        {
            AnimationMode.Color => CycleColors(),
            AnimationMode.Wave => Wave(),
            AnimationMode.Jitter => Jitter(),
            AnimationMode.Dangling => Dangle(),
            AnimationMode.Reveal => Reveal(),
            AnimationMode.ShakeA => Shake(0.25f * RotationMultiplier, Tremble),
            AnimationMode.ShakeB => Shake(RotationMultiplier, Pulse),
            AnimationMode.Warp => Warp(),
            _ => null,
        };
        if (effect is not null)
            StartRoutine(effect);
    }

    public void Stop()
    {
        // The routines stop first, so that no later step moves the characters again after the
        // reset.
        StopRoutines();
        ResetGeometry();
    }

    public void ResetText() => ResetGeometry();

    /// <summary>Puts every character back to its place and colour. A running effect goes on.</summary>
    public void ResetGeometry() => MTextComponent.ResetCharacters();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (PlayWhenEnabled)
            Play();
    }

    /// <summary>
    /// System.Numerics applies the left factor first: the pivot moves to the origin, the change
    /// happens there, and the pivot moves back.
    /// </summary>
    private static Matrix4x4 Around(Vector2 pivot, in Matrix4x4 change) =>
        Matrix4x4.CreateTranslation(-pivot.X, -pivot.Y, 0) * change * Matrix4x4.CreateTranslation(pivot.X, pivot.Y, 0);

    private static Matrix4x4 Turn(float degrees) => Matrix4x4.CreateRotationZ(float.DegreesToRadians(degrees));

    /// <summary>
    /// The middle of the character on its baseline, for turns that should look as if it stood on
    /// the line.
    /// </summary>
    private static Vector2 FootOf(TextCharacter character) => new(character.Box.Center.X, character.Baseline);

    /// <summary>
    /// The middle of the top edge, from which a character hangs.
    /// </summary>
    private static Vector2 TopOf(TextCharacter character) => new(character.Box.Center.X, character.Box.YMax);

    private static float RandomUpTo(float size) => ShowRandom.Between(-size, size);

    private static float RandomChannel() => ShowRandom.Between(0, byte.MaxValue) / (float)byte.MaxValue;

    private TextCharacter CharacterAt(int index) => MTextComponent.Layout.Characters[index];

    /// <summary>Replaces all changes by one move for each visible character.</summary>
    private void UpdateMesh(Func<int, TextCharacter, Matrix4x4> moveOf)
    {
        ResetGeometry();
        for (int i = 0; i < CharacterCount; i++)
        {
            // Hidden characters are skipped but still counted, so the index passed on is the one
            // in the layout.
            if (CharacterAt(i) is { IsVisible: true } character)
                MTextComponent.ChangeCharacter(i, moveOf(i, character));
        }
    }

    /// <summary>Returns the next visible character after an index, wrapping around, or -1 when there is none.</summary>
    private int NextVisible(int index)
    {
        // The offset runs up to the count itself, so the given index is tried last and a lone
        // visible character is found again. With 5 characters, index 3 tries 4, 0, 1, 2, 3. An
        // index of -1 starts at 0, and an empty text skips the loop and with it the division by
        // zero.
        for (int offset = 1; offset <= CharacterCount; offset++)
        {
            int next = (index + offset) % CharacterCount;
            if (CharacterAt(next).IsVisible)
                return next;
        }

        return -1;
    }

    private IEnumerator CycleColors()
    {
        var colors = new Dictionary<int, Tint>();
        for (int current = NextVisible(0); ; current = NextVisible(current))
        {
            // Waiting here keeps the endless loop from spinning without a yield; the search then
            // starts again from -1.
            if (current < 0)
            {
                yield return Wait.Seconds(EmptyTextSeconds);
                continue;
            }

            colors[current] = new Tint(RandomChannel(), RandomChannel(), RandomChannel(), 127f / byte.MaxValue);
            ResetGeometry();
            // The reset has wiped the earlier colours as well, so all those collected so far are
            // applied again.
            foreach ((int index, Tint color) in colors)
                MTextComponent.ChangeCharacter(index, Matrix4x4.Identity, color);

            yield return Wait.Seconds(ColorStepSeconds);
        }
    }

    private IEnumerator Wave()
    {
        float travelled = 0;
        // The lambda captures travelled itself, so one delegate serves all steps. Of 20
        // characters, number 5 at travelled 0.02 reads the curve at 0.27. As travelled grows, a
        // crest moves to lower indices. Without the cast the integer division would give 0 for
        // each character.
        Func<int, TextCharacter, Matrix4x4> lift = (index, _) =>
            Matrix4x4.CreateTranslation(0, VertexCurve.At(((float)index / CharacterCount) + travelled) * CurveScale, 0);
        // The loop has no end of its own; once travelled passes 1, the look depends on what the
        // curve gives beyond its last key.
        for (; ; travelled += 1f / WaveSteps)
        {
            UpdateMesh(lift);
            yield return Wait.Seconds(WaveSpeed);
        }
    }

    private IEnumerator Jitter()
    {
        Func<int, TextCharacter, Matrix4x4> jitter = (_, character) =>
        {
            var offset = Matrix4x4.CreateTranslation(RandomUpTo(0.25f) * CurveScale, RandomUpTo(0.25f) * CurveScale, 0);
            // The turn of up to 5 degrees comes first and the offset after it, so the offset is
            // not turned.
            return Around(FootOf(character), Turn(RandomUpTo(5) * AngleMultiplier) * offset);
        };
        for (int step = 0; step <= LastStep; step++)
        {
            UpdateMesh(jitter);
            yield return Wait.Seconds(SpeedMultiplier * StepSeconds);
        }
    }

    private IEnumerator Dangle()
    {
        var swings = new List<VertexAnim>();
        int step = 0;
        Func<int, TextCharacter, Matrix4x4> dangle = (index, character) =>
        {
            // Fills the list up to this index, including hidden characters that were skipped, so
            // that positions match the layout. Characters added later get a swing of their own
            // here.
            while (swings.Count <= index)
            {
                float range = ShowRandom.Between(DanglingRange.X, DanglingRange.Y);
                swings.Add(new VertexAnim(range, Angle: 0, ShowRandom.Between(DanglingSpeed.X, DanglingSpeed.Y)));
            }

            VertexAnim swing = swings[index];
            // A triangle between 0 and 1: at speed 2, step 10 gives 0.8 and step 20, past the
            // turning point, gives 0.4.
            float phase = 1 - MathF.Abs((swing.Speed * step / DangleStepsPerSwing % 2) - 1);
            swings[index] = swing with { Angle = float.Lerp(-swing.AngleRange, swing.AngleRange, Curve.Smooth.At(phase)) };
            // Here swing is the copy read before the update, so the turn uses the angle stored in
            // the previous step, and 0 in the first.
            return Around(TopOf(character), Turn(swing.Angle));
        };
        for (; step <= LastStep; step++)
        {
            UpdateMesh(dangle);
            yield return Wait.Seconds(DangleRefresh);
        }
    }

    private IEnumerator Reveal()
    {
        var degrees = new Dictionary<int, float>();
        Func<int, TextCharacter, Matrix4x4> turn = (index, character) =>
            Around(TopOf(character), Matrix4x4.CreateRotationY(float.DegreesToRadians(degrees.GetValueOrDefault(index))));
        for (int pass = 0; pass <= LastStep; pass++)
        {
            // Even passes turn the characters from 0 to 90 degrees and odd passes bring them back
            // to 0.
            float degreesPerFrame = pass % 2 == 0 ? RevealDegreesPerFrame : -RevealDegreesPerFrame;
            for (int i = 0; i < CharacterCount; i++)
            {
                // The count and the visibility are checked again in each frame, because the text
                // can change during a yield. Hidden characters take no frames.
                for (int frame = 0; frame < RevealFrames && i < CharacterCount && CharacterAt(i).IsVisible; frame++)
                {
                    degrees[i] = degrees.GetValueOrDefault(i) + degreesPerFrame;
                    UpdateMesh(turn);
                    yield return null;
                }
            }

            // Also the only yield of a pass without visible characters, so that such a pass still
            // gives up control.
            yield return Wait.Seconds(StepSeconds);
        }
    }

    /// <param name="largestDegrees">How far a line turns at most.</param>
    /// <param name="moveOf">Gives the move of a character from the centre of its line and the turn of that line.</param>
    private IEnumerator Shake(float largestDegrees, Func<TextCharacter, Vector2, Matrix4x4, Matrix4x4> moveOf)
    {
        while (true)
        {
            ShakeLines(largestDegrees, moveOf);
            yield return Wait.Seconds(CharacterCount == 0 ? EmptyTextSeconds : StepSeconds);
        }
    }

    private void ShakeLines(float largestDegrees, Func<TextCharacter, Vector2, Matrix4x4, Matrix4x4> moveOf)
    {
        ResetGeometry();
        foreach (TextLine line in MTextComponent.Layout.Lines)
        {
            // A line without characters has no first and last box to take a centre from.
            if (line.Count == 0)
                continue;

            // Halfway between the lower left corner of the first character and the upper right
            // corner of the last.
            Vector2 centre = (CharacterAt(line.First).Box.Min + CharacterAt(line.Last).Box.Max) / 2;
            // Drawn once for the line, so that its characters turn together.
            Matrix4x4 turn = Turn(RandomUpTo(largestDegrees)) * Matrix4x4.CreateTranslation(Vector3.One);
            for (int i = line.First; i <= line.Last; i++)
            {
                if (CharacterAt(i) is { IsVisible: true } character)
                    MTextComponent.ChangeCharacter(i, moveOf(character, centre, turn));
            }
        }
    }

    /// <summary>
    /// The scale is drawn for each character but works around the centre of the line, so it also
    /// shifts the character slightly. At a multiplier of 1 it lies between 0.994 and 1.006. The
    /// character is not needed here; the parameter fits the delegate that Shake takes.
    /// </summary>
    private Matrix4x4 Tremble(TextCharacter character, Vector2 lineCentre, Matrix4x4 lineTurn) =>
        Around(lineCentre, Matrix4x4.CreateScale(1 + RandomUpTo(0.005f + (0.001f * ScaleMultiplier))) * lineTurn);

    private Matrix4x4 Pulse(TextCharacter character, Vector2 lineCentre, Matrix4x4 lineTurn)
    {
        Matrix4x4 pulse = Matrix4x4.CreateScale(1 + RandomUpTo(ScaleMultiplier)) * Matrix4x4.CreateTranslation(Vector3.One);
        // The character first changes size around its own centre, and then follows the turn of its
        // line.
        return Around(character.Box.Center, pulse) * Around(lineCentre, lineTurn);
    }

    /// <summary>
    /// Starts from the current scale and curve, so the text stays flat until one of them changes. A
    /// new text alone does not trigger a bend.
    /// </summary>
    private IEnumerator Warp()
    {
        (float Scale, Curve Curve) applied = (CurveScale, VertexCurve);
        while (true)
        {
            if (applied == (CurveScale, VertexCurve))
            {
                yield return null;
                continue;
            }

            applied = (CurveScale, VertexCurve);
            Bend();
            yield return Wait.Seconds(WarpPauseSeconds);
        }
    }

    private void Bend()
    {
        // The extreme start values make the first character replace both. Hidden characters count
        // towards the width too.
        float left = float.MaxValue;
        float right = float.MinValue;
        for (int i = 0; i < CharacterCount; i++)
            (left, right) = (Math.Min(left, CharacterAt(i).Box.X), Math.Max(right, CharacterAt(i).Box.XMax));

        UpdateMesh((_, character) =>
        {
            // Runs from 0 at the left edge of the text to 1 at the right edge.
            float share = (character.Box.Center.X - left) / (right - left);
            float depth = VertexCurve.At(share) * CurveScale;
            float rise = (VertexCurve.At(share + SlopeSample) * CurveScale) - depth;
            // Tilts the character along the curve. For a text 200 wide, where the scaled curve
            // climbs 8 per unit of share, rise is 0.0008 and the run 0.02, which gives about 2.3
            // degrees. A positive turn around Y would take the right side towards negative Z,
            // hence the minus.
            Matrix4x4 turn = Matrix4x4.CreateRotationY(-MathF.Atan2(rise, (right - left) * SlopeSample));
            return Around(FootOf(character), turn * Matrix4x4.CreateTranslation(0, 0, depth));
        });
    }

    /// <summary>The swing of one dangling character; angles are in degrees.</summary>
    private readonly record struct VertexAnim(float AngleRange, float Angle, float Speed);
}
