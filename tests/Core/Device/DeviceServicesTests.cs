/*
 * Checks the small services a device offers: comparing versions, finding the country, sending mail
 * and drawing whole numbers. The country is asked of a real server on the loopback address, which
 * Answer plays for one connection. Replies arrive on other threads and reach the callback while
 * the world steps. The class is also the ILocalizationTuner, whose language decides the country
 * when the service fails.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Viruzurive.Common.Chance;
using Viruzurive.Core.Device;
using Viruzurive.Engine.Frames;

namespace Viruzurive.Tests.Core.Device;

public sealed class DeviceServicesTests : IDisposable, ILocalizationTuner
{
    private readonly World world = new();

    /// <summary>
    /// This is where the "RU" of the failing cases comes from.
    /// </summary>
    string ILocalizationTuner.currentLanguage => "ru";

    void ILocalizationTuner.ChangeLanguage(string language) { }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The parts are compared as numbers, so 1.10 is above 1.9. A missing part counts as less than
    /// a 0: 1.2 is below 1.2.0, but not the other way round.
    /// </summary>
    [Theory]
    [InlineData("1.2", "1.2.0", true)]
    [InlineData("1.2.0", "1.2", false)]
    [InlineData("1.10", "1.9", false)]
    [InlineData("1.9", "1.10", true)]
    [InlineData("2", "2", false)]
    public void Versions_are_compared_number_by_number(string current, string required, bool isLess) =>
        Assert.Equal(isLess, new GameVersion(current).Less(required));

    /// <summary>
    /// The answer is trimmed and put into capitals. Another status, a text that is no country code,
    /// a body of 1 &lt;&lt; 25 = 33,554,432 characters and silence all lead to the language
    /// instead.
    /// </summary>
    [Theory]
    [InlineData("200 OK", " de \n", "DE")]
    [InlineData("404 Not Found", "de", "RU")]
    [InlineData("200 OK", "<html>Log in</html>", "RU")]
    [InlineData("200 OK", "de", "RU", 1 << 25)] // says more than anybody wants to know
    [InlineData(null, "", "RU")] // takes the question and never answers
    public void The_country_is_what_the_service_says_or_the_language(string? status, string body, string country, int length = 0)
    {
        using TcpListener server = new(IPAddress.Loopback, 0);
        // Port 0 lets the system pick a free one, so the address is known only after the start.
        server.Start();
        // Without a status nobody answers, though the system still accepts the connection, and the
        // .2 seconds run out. The other cases get 300, so that a slow machine doesn't turn a good
        // answer into a failure.
        if (status is not null)
            _ = Answer(server, status, body.PadRight(length));
        UserGeoLocation location = new(
            server.LocalEndpoint.ToString()!,
            new Viruzurive.Core.Device.WebRequest(world.answers, timeoutSeconds: status is null ? .2f : 300),
            this
        );
        bool completed = false;
        location.RequestUserLocation(() => completed = true);
        Assert.False(completed);
        // The reply comes from another thread, so the test keeps stepping until it has been
        // delivered.
        OtherThreads.WaitUntil(() => completed, () => world.Step(.02f));
        Assert.Equal(country, location.countryCode);
    }

    [Fact]
    public void Without_a_service_nothing_is_asked_and_no_mail_is_sent()
    {
        UserGeoLocation location = new("", new Viruzurive.Core.Device.WebRequest(world.answers), this);
        location.RequestUserLocation(null);
        // The country is set without any step, and the null callback does no harm.
        Assert.Equal("RU", location.countryCode);
        Assert.False(new MailRuEmailSender("", world.answers).SendEmail("body", "subject", "me@here", "", "you@there"));
    }

    [Fact]
    public void Whole_numbers_leave_out_the_upper_bound()
    {
        IntRandom whole = new(new RandomGenerator(1));
        // A hundred draws are enough to meet each number: 2 is included, 5 is not.
        Assert.Equal([2, 3, 4], Enumerable.Range(0, 100).Select(_ => whole.Range(2, 5)).Distinct().Order());
    }

    private static async Task Answer(TcpListener server, string status, string body)
    {
        using TcpClient client = await server.AcceptTcpClientAsync();
        NetworkStream stream = client.GetStream();
        byte[] question = new byte[4096];
        int length = await stream.ReadAsync(question);
        // A question for anything else is answered with 400, which would give "RU" and fail the
        // case that expects "DE".
        bool isRight = Encoding.ASCII.GetString(question, 0, length).StartsWith("GET /line?fields=countryCode ", StringComparison.Ordinal);
        // The length in characters equals the length in bytes only because the bodies are plain
        // ASCII.
        await stream.WriteAsync(
            Encoding.ASCII.GetBytes(
                $"HTTP/1.1 {(isRight ? status : "400 Bad Request")}\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n{body}"
            )
        );
    }
}
