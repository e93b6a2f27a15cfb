/*
 * Carries the id of one sound, as TileBehaviorContext's optional SoundContext.
 */
namespace Tilewind.Match3.Render.Layers.Damage;

public readonly record struct PlaySoundContext(string SoundId);
