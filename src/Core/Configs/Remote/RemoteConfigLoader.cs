/*
 * Turns the service's shared fetch event into one callback per request. LoadRemoteData subscribes,
 * starts the fetch and, if no answer came at once, starts a timer that answers in the service's
 * place.
 */
using Viruzurive.Engine.Frames;

namespace Viruzurive.Core.Configs.Remote;

public interface IRemoteConfigLoader
{
    /// <param name="loadedCallback">Gets JSON, or the empty text when there is no fresh answer.</param>
    void LoadRemoteData(string remoteConfigName, Action<string> loadedCallback);
}

public sealed class RemoteConfigLoader(IRemoteConfigService service) : ObjectUnderProfiler, IRemoteConfigLoader
{
    private const string Environment = "4b2e9d17-0c6a-4f3e-8d25-7a1c93e0b64f";
    private const float PatienceSeconds = 5;

    /// <summary>
    /// The newest request that still waits for its answer.
    /// </summary>
    private Action<RemoteConfigOrigin>? fetchedCallback;

    public void LoadRemoteData(string remoteConfigName, Action<string> loadedCallback)
    {
        Action<RemoteConfigOrigin> request = null!;
        request = fetchedCallback = origin =>
        {
            // Unsubscribing first keeps later fetches from answering this request again.
            service.OnFetchCompleted -= request;
            if (fetchedCallback == request)
                fetchedCallback = null;
            // Cached values count as no answer, just like the defaults.
            loadedCallback(origin == RemoteConfigOrigin.Remote ? service.GetJson(remoteConfigName) : "");
        };
        service.environmentId = Environment;
        service.OnFetchCompleted += request;
        service.FetchConfigs();
        // The service may answer within FetchConfigs; the field is then already null and needs no
        // timer.
        if (fetchedCallback == request)
            World.current.routines.Start(null, GiveUp(request));
    }

    // A service that never answers counts as one that has nothing new.
    private IEnumerator GiveUp(Action<RemoteConfigOrigin> request)
    {
        yield return Wait.RealSeconds(PatienceSeconds);
        if (fetchedCallback == request)
            request(RemoteConfigOrigin.Default);
    }
}
