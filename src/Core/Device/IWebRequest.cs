namespace Viruzurive.Core.Device;

/// <param name="response">The text, or what went wrong.</param>
public delegate void WebRequestFinishedDelegate(bool success, string? response);

public interface IWebRequest
{
    void Send(string url, WebRequestFinishedDelegate? finishedCallback);
}
