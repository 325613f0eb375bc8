namespace Viruzurive.Core.Device;

/// <param name="response">The text, or what went wrong.</param>
public delegate void WebRequestFinishedDelegate(bool success, string? response);

public interface IWebRequest
{
    void Send(string url, WebRequestFinishedDelegate? finishedCallback);

    /// <summary>Sends something secret or personal: to nobody but an encrypted page, or this machine itself.</summary>
    /// <param name="answeredCallback">False only when there was no answer at all. One with a fault's number is an answer.</param>
    void Post(string url, string json, IReadOnlyList<(string Name, string Value)> headers, WebRequestFinishedDelegate? answeredCallback);
}
