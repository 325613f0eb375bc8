namespace Viruzurive.Core.Device;

/// <param name="response">The text, or what went wrong.</param>
public delegate void WebRequestFinishedDelegate(bool success, string? response);

public interface IWebRequest
{
    void Send(string url, WebRequestFinishedDelegate? finishedCallback);

    /// <summary>Posts secret or personal data. It is sent only to an encrypted page, or to this machine itself.</summary>
    /// <param name="answeredCallback">
    /// Gets false only when there was no answer at all. An answer with an error status is still an answer.
    /// </param>
    void Post(string url, string json, IReadOnlyList<(string Name, string Value)> headers, WebRequestFinishedDelegate? answeredCallback);
}
