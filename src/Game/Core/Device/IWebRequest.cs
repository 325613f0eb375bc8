/*
 * Sends a request to a URL and reports through an optional callback.
 */
namespace Viruzurive.Game.Core.Device;

public interface IWebRequest
{
    void Send(string url, WebRequestFinishedDelegate? finishedCallback);
}
