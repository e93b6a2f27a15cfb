namespace Tilewind.Meta.Narrative;

/// <summary>The timing of the fixed slots of a dialog, in seconds.</summary>
/// <param name="CharacterSwitchingTime">From one character's leaving until the next one enters its slot.</param>
/// <param name="DelayBeforeCharacterFirstSpecchbubble">From a character's entrance until its bubble shows.</param>
public sealed record DialogsSettings(float CharacterSwitchingTime = 0.3f, float DelayBeforeCharacterFirstSpecchbubble = 0.1f);
