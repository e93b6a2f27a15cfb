using Tilewind.App.Languages;

namespace Tilewind.Ui.Localization;

/// <summary>The font that a language is set in.</summary>
public readonly record struct LocalizedFont(SystemLanguage language, Font font);
