/*
 * Runs LocationLoadingOperation in a World with a pretended web and game server, and checks that
 * it ends and adds its progress whatever the look-up answers. The test object registers itself as
 * web request, account updater and progress indicator, so the operation's calls come back into it.
 * Send hands an answer to the world, UpdateAccountLocation notes the country in heard, and
 * progress collects the amount. The theory then compares these with its row.
 */
using Viruzurive.Core.Device;
using Viruzurive.Engine.Frames;
using Viruzurive.Player.Online;
using Viruzurive.PlayerView.Profile.Location;

namespace Viruzurive.Tests.PlayerView.Profile;

public sealed class LocationTests : IDisposable, IWebRequest, IGameServerAccountUpdater, IProgressIndicator
{
    private readonly World world = new();
    private readonly List<string> heard = [];
    private string? answer;

    public event Action<ILoadingHeroInfo> OnBecameVisible
    {
        add { }
        remove { }
    }

    public float progress { get; set; }

    public void Dispose() => world.Dispose();

    [Theory]
    [InlineData("""{"status":"success","country":"Norway"}""", "Norway")]
    [InlineData("""{"status":"fail"}""", null)]
    [InlineData("""{"status":""", null)]
    [InlineData("[]", null)]
    [InlineData("", null)]
    [InlineData("no network", null)]
    [InlineData("silence", null)]
    public void The_game_goes_on_whatever_the_look_up_says(string answer, string? country)
    {
        this.answer = answer;
        GameServicesProvider services = new();
        services.Register(this, GameData.Permanent);
        services.Register(new InstallationSettings { geoLocationHost = "where.example" }, GameData.Permanent);
        bool ended = false;
        world.routines.Start(null, Run());
        // The limit is 51 steps of .1, about 5.1 seconds of game time. In the "silence" row no
        // answer comes at all, so the operation has to give up by itself within that time, or
        // ended stays false.
        for (int frame = 0; frame < 51 && !ended; frame++)
            world.Step(.1f);

        Assert.Equal((true, .25f), (ended, progress));
        Assert.Equal(country is null ? [] : [country], heard);

        System.Collections.IEnumerator Run()
        {
            yield return new LocationLoadingOperation(services, .25f).Perform();
            ended = true;
        }
    }

    void IWebRequest.Send(string url, WebRequestFinishedDelegate? finishedCallback)
    {
        Assert.Equal("http://where.example/json/?fields=status,country", url);
        // "silence" drops the callback and "no network" reports a failure. The other rows report
        // success, even with empty or broken text, so there the operation has to cope with the
        // content itself.
        if (answer != "silence")
            world.answers.Post(() => finishedCallback?.Invoke(answer != "no network", answer));
    }

    void IWebRequest.Post(
        string url,
        string json,
        IReadOnlyList<(string Name, string Value)> headers,
        WebRequestFinishedDelegate? answeredCallback
    ) => throw new NotSupportedException();

    void IGameServerAccountUpdater.UpdateAccountLocation(string location, ServerAccountUpdatedCallback? updatedCallback)
    {
        heard.Add(location);
        updatedCallback?.Invoke(true, "");
    }

    void IProgressIndicator.Show() { }

    void IProgressIndicator.Hide() { }
}
