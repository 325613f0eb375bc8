using Viruzurive.Engine.Frames;

namespace Viruzurive.Core.Device;

/// <summary>Asks for a page. The answer, or what went wrong, comes with a later frame.</summary>
public sealed class WebRequest(Answers answers, float timeoutSeconds = WebRequest.UsualTimeoutSeconds) : ObjectUnderProfiler, IWebRequest
{
    private const float UsualTimeoutSeconds = 30;

    private static readonly Lazy<HttpClient> client = new(() => new() { Timeout = Timeout.InfiniteTimeSpan });

    public void Send(string url, WebRequestFinishedDelegate? finishedCallback) => Task.Run(async () =>
    {
        (bool success, string? response) = await Ask(url);
        if (finishedCallback is not null) answers.Post(() => finishedCallback(success, response));
    });

    private async Task<(bool, string?)> Ask(string url)
    {
        try
        {
            using CancellationTokenSource limit = new(TimeSpan.FromSeconds(timeoutSeconds));
            return (true, await client.Value.GetStringAsync(url, limit.Token));
        }
        catch (Exception fault) when (fault is HttpRequestException or OperationCanceledException or UriFormatException or InvalidOperationException or NotSupportedException)
        {
            return (false, fault.Message);
        }
    }
}
