namespace Tilewind.Backend.BrainCloud.Client;

/// <summary>Receives the status, the <see cref="ReasonCodes">reason code</see> and the error text of a failed call.</summary>
public delegate void FailureCallback(int status, int reasonCode, string? jsonError, object? cbObject);
