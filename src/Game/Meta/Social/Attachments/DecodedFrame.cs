namespace Tilewind.Meta.Social.Attachments;

/// <summary>One frame of an attachment. A still picture has a single one.</summary>
public readonly record struct DecodedFrame(Sprite Sprite, float Seconds);
