namespace Tilewind.Backend.Records;

/// <summary>The reply of a script whose result carries no record.</summary>
public sealed class BCRunScriptResponse : BCRunScriptResponse<BCBasicResponseData>;
