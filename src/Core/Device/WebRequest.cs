using System.Net.Http.Headers;
using Viruzurive.Engine.Frames;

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

/// <summary>Asks for a page. The answer, or what went wrong, comes with a later frame.</summary>
public sealed class WebRequest(Answers answers, float timeoutSeconds = WebRequest.UsualTimeoutSeconds) : ObjectUnderProfiler, IWebRequest
{
    private const float UsualTimeoutSeconds = 30;

    // No page that the game asks says nearly as much; one without end would fill the memory.
    private const int LongestAnswer = 1 << 24;

    private static readonly Lazy<HttpClient> client = new(() =>
        new() { Timeout = Timeout.InfiniteTimeSpan, MaxResponseContentBufferSize = LongestAnswer }
    );

    public void Send(string url, WebRequestFinishedDelegate? finishedCallback) =>
        Task.Run(async () =>
        {
            (bool success, string? response) = await Try(limit => client.Value.GetStringAsync(url, limit));
            if (finishedCallback is not null)
                answers.Post(() => finishedCallback(success, response));
        });

    public void Post(
        string url,
        string json,
        IReadOnlyList<(string Name, string Value)> headers,
        WebRequestFinishedDelegate? answeredCallback
    ) =>
        Task.Run(async () =>
        {
            (bool reached, string? answer) = IsSafe(url)
                ? await Try(limit => Post(url, json, headers, limit))
                : (false, "the page isn't encrypted");
            if (answeredCallback is not null)
                answers.Post(() => answeredCallback(reached, answer));
        });

    private static bool IsSafe(string url) =>
        Uri.TryCreate(url, UriKind.Absolute, out Uri? page) && (page.Scheme == Uri.UriSchemeHttps || page.IsLoopback);

    private static async Task<string> Post(
        string url,
        string json,
        IReadOnlyList<(string Name, string Value)> headers,
        CancellationToken limit
    )
    {
        using HttpRequestMessage message = new(HttpMethod.Post, url)
        {
            Content = new StringContent(json, new MediaTypeHeaderValue("application/json")),
        };
        foreach ((string name, string value) in headers)
            message.Headers.Add(name, value);
        using HttpResponseMessage answer = await client.Value.SendAsync(message, limit);
        return await answer.Content.ReadAsStringAsync(limit);
    }

    private async Task<(bool, string?)> Try(Func<CancellationToken, Task<string>> ask)
    {
        try
        {
            using CancellationTokenSource limit = new(TimeSpan.FromSeconds(timeoutSeconds));
            return (true, await ask(limit.Token));
        }
        catch (Exception fault)
            when (fault
                    is HttpRequestException
                        or OperationCanceledException
                        or UriFormatException
                        or InvalidOperationException
                        or NotSupportedException
            )
        {
            return (false, fault.Message);
        }
    }
}
