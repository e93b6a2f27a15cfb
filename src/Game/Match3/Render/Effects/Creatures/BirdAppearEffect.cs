/*
 * Plays the start and loop clips inherited from AppearEffect, adding nothing.
 */
namespace Tilewind.Match3.Render.Effects.Creatures;

public sealed class BirdAppearEffect : AppearEffect;
