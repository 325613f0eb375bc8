using Viruzurive.Player.Online;

namespace Viruzurive.Player.Duels.Battles;

public delegate void PvpBattleInterruptedDelegate();

/// <summary>Tells the server every few seconds that the player is still fighting.</summary>
public interface IPvpBattleAliveKeeper
{
    /// <summary>The server hasn't heard from the player for too long. The event may be repeated until the keeper is stopped.</summary>
    event PvpBattleInterruptedDelegate? OnInterrupted;

    /// <summary>When the server last answered, in seconds since 1970, UTC.</summary>
    int lastSuccessResponseTime { get; }
    void Start();
    void Stop();
}

/// <summary>
/// Reports the running battle to the server. Only time in which the game runs counts, so a sleeping device or a changed clock loses no
/// battle.
/// </summary>
public sealed class PvpBattleAliveKeeper(IGameServerRequest request, IClock clock) : ObjectUnderProfiler, IPvpBattleAliveKeeper
{
    /// <summary>After so many seconds without an answer a battle is lost.</summary>
    public const int SilenceLimit = 300;

    private const int SecondsBetweenRequests = 10,
        TimeoutSeconds = 10,
        LongestFrame = 10;

    private bool started,
        pendingForResponse;
    private int lastRequestTime,
        lastTime;

    public event PvpBattleInterruptedDelegate? OnInterrupted;

    public int lastSuccessResponseTime { get; private set; }

    public void Start()
    {
        if (!started)
            clock.OnGameTimeChanged += HandleTimeChanged;
        started = true;
        lastSuccessResponseTime = lastTime = clock.gameTime;
    }

    public void Stop()
    {
        started = false;
        clock.OnGameTimeChanged -= HandleTimeChanged;
    }

    private void HandleTimeChanged(int newTime)
    {
        int passed = newTime - lastTime;
        lastTime = newTime;
        if (passed is < 0 or > LongestFrame)
        {
            lastSuccessResponseTime += passed;
            if (lastRequestTime > 0)
                lastRequestTime += passed;
        }
        if (newTime - lastRequestTime <= SecondsBetweenRequests || pendingForResponse)
            return;
        (lastRequestTime, pendingForResponse) = (newTime, true);
        request.Send("pvp_async_continue_battle", "", TimeoutSeconds, true, (success, _) => HandleResponse(success));
    }

    private void HandleResponse(bool success)
    {
        pendingForResponse = false;
        if (!started)
            return;
        if (clock.gameTime - lastSuccessResponseTime >= SilenceLimit)
            OnInterrupted?.Invoke();
        else if (success)
            lastSuccessResponseTime = clock.gameTime;
    }
}
