using Viruzurive.Common.Stores;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Frames;
using Viruzurive.Player.Online;
using Viruzurive.Player.Storage;

namespace Viruzurive.PlayerView.Profile.Clocks;

/// <summary>Drives the game's clock.</summary>
public sealed class GameTimer : ReleasableComponent
{
    /// <summary>The key under which a tester's offset of the clock is stored, in seconds. Players' clocks ignore it.</summary>
    public const string AheadKey = "ACT_189";

    private Clock? connectedClock;

    public IClock clock => connectedClock ?? throw new InvalidOperationException("The clock has not been set.");

    public static GameTimer Create()
    {
        SceneObject persistent = new("Timer");
        persistent.world.scenes.SurviveLoads(persistent);
        return persistent.Add<GameTimer>();
    }

    /// <param name="movedBy">Where a tester's offset of the clock is stored; none for players.</param>
    public void Initialize(
        IServerTimeProvider provider,
        IUserInfoStorage userInfoStorage,
        ISystemInfoStorage systemInfoStorage,
        TimeProvider deviceTime,
        IPreferences? movedBy = null
    )
    {
        connectedClock = new(provider, userInfoStorage, systemInfoStorage, deviceTime, world.time, movedBy);
        connectedClock.OnWoken += Return;
    }

    /// <summary>Continues with another profile. Answers that the old profile's server still owes are ignored.</summary>
    public void Follow(IServerTimeProvider provider, IUserInfoStorage userInfoStorage, ISystemInfoStorage systemInfoStorage) =>
        connectedClock?.Follow(provider, userInfoStorage, systemInfoStorage);

    protected override void Frame() => connectedClock?.Tick(world.time.realDelta);

    protected override void LateFrame() => connectedClock?.LateTick(world.time.realDelta);

    protected override void ApplicationPaused(bool paused) => connectedClock?.SetResumed();

    /// <summary>Whoever wakes his device with the game in front comes back to it, though its window has noticed nothing.</summary>
    private void Return()
    {
        if (!world.isPaused)
            world.PauseApplication(false);
    }

    public sealed class Clock : IClock
    {
        private const float synchronizationTimeout = 15;
        private const int trustedTimeIntervalWithoutSynchronization = 60;
        private const double MostAhead = 2,
            LongSleep = 60;
        private const int NeverMeasured = int.MaxValue;
        private const int Milliseconds = 1000;

        private IServerTimeProvider trustedTimeProvider;
        private readonly TimeProvider deviceTime;
        private readonly FrameTime frames;
        private readonly IPreferences? movedBy;
        private IUserInfoStorage userInfoStorage;
        private ISystemInfoStorage systemInfoStorage;
        private bool waitingForActualTime = true,
            hasWoken;
        private float timeSinceLastSynchronization;
        private DateTimeOffset lastFrame;
        private double utcSeconds,
            aheadOfCalendar;
        private int moved;

        internal Clock(
            IServerTimeProvider trustedTimeProvider,
            IUserInfoStorage userInfoStorage,
            ISystemInfoStorage systemInfoStorage,
            TimeProvider deviceTime,
            FrameTime frames,
            IPreferences? movedBy
        )
        {
            this.movedBy = movedBy;
            (this.trustedTimeProvider, this.deviceTime, this.frames) = (trustedTimeProvider, deviceTime, frames);
            (this.userInfoStorage, this.systemInfoStorage) = (userInfoStorage, systemInfoStorage);
            moved = testersOffset;
            // The device's own clock is believed only shortly after the server has confirmed it.
            long confirmed = systemInfoStorage.lastTimeValidationUtc;
            utcSeconds = Math.Clamp(
                (deviceTime.GetUtcNow() - DateTimeOffset.UnixEpoch).TotalSeconds,
                confirmed,
                confirmed + trustedTimeIntervalWithoutSynchronization
            );
            aheadOfCalendar = systemInfoStorage.GetAheadOfCalendar();
            lastFrame = deviceTime.GetUtcNow();
            RequestTime();
        }

        public event Action<int>? OnGameTimeChanged;
        public event Action? OnResumed;

        /// <summary>The device has slept for long, and the clock is right again.</summary>
        internal event Action? OnWoken;

        public int gameTime => ToSeconds(utcSeconds);
        public int date => ToSeconds(utcSeconds - aheadOfCalendar);
        public int gameStartTime => (int)(userInfoStorage.gameStartTime / Milliseconds);
        public int localGameTime => gameTime + systemInfoStorage.timezoneOffset;

        public bool synchronizedWithExternalClock =>
            systemInfoStorage.lastTimeValidationUtc >= 1
            && utcSeconds - systemInfoStorage.lastTimeValidationUtc < trustedTimeIntervalWithoutSynchronization;

        private int testersOffset => movedBy?.GetInt(AheadKey) ?? 0;

        public void SetResumed() => OnResumed?.Invoke();

        internal void Follow(IServerTimeProvider newProvider, IUserInfoStorage newUserInfoStorage, ISystemInfoStorage newSystemInfoStorage)
        {
            (trustedTimeProvider, userInfoStorage, systemInfoStorage) = (newProvider, newUserInfoStorage, newSystemInfoStorage);
            RequestTime();
        }

        internal void Tick(float seconds)
        {
            if (synchronizedWithExternalClock)
                utcSeconds += seconds;
            OnGameTimeChanged?.Invoke(gameTime);
        }

        internal void LateTick(float seconds)
        {
            bool hasSlept = HasSlept(seconds);
            if (waitingForActualTime)
                return;
            timeSinceLastSynchronization += seconds;
            if (hasSlept || timeSinceLastSynchronization >= synchronizationTimeout)
                RequestTime();
        }

        /// <summary>
        /// Tells whether more time has passed than the frames know, because the device slept. The player would pay now for what has long been
        /// finished.
        /// </summary>
        private bool HasSlept(float seconds)
        {
            DateTimeOffset before = lastFrame;
            lastFrame = deviceTime.GetUtcNow();
            double passed = (lastFrame - before).TotalSeconds;
            hasWoken |= passed > LongSleep; // whatever the frames know: on some systems one of them lasts as long as the sleep
            return passed > seconds + MostAhead;
        }

        private void RequestTime()
        {
            waitingForActualTime = true;
            trustedTimeProvider.GetServerTime(Receive);
            Log.Info(FormattableString.Invariant($"!!! Time requested at {frames.realNow}"));
        }

        private void Receive(long serverTime)
        {
            waitingForActualTime = false;
            timeSinceLastSynchronization = 0;
            if (serverTime < 0)
                return;
            long seconds = serverTime / Milliseconds;
            moved = testersOffset;
            long time = systemInfoStorage.Follow(seconds + moved);
            aheadOfCalendar = systemInfoStorage.GetAheadOfCalendar();
            if (utcSeconds < time || utcSeconds >= time + 1) // the part of a second that frames have counted isn't taken back
                utcSeconds = time;
            if (systemInfoStorage.timezoneOffset == NeverMeasured)
                systemInfoStorage.timezoneOffset = MeasureOffset(seconds);
            if (userInfoStorage.gameStartTime < 1)
                userInfoStorage.gameStartTime = time * Milliseconds;
            if (!hasWoken)
                return;
            hasWoken = false;
            OnWoken?.Invoke();
        }

        // The offset from the server's time to the player's local time, including any error of the device's clock.
        private int MeasureOffset(long serverSeconds) =>
            (int)((deviceTime.GetLocalNow().DateTime - DateTime.UnixEpoch).TotalSeconds - serverSeconds);

        // A tester's new offset counts at once. With the next answer of the server, it becomes part of the stored time.
        private int ToSeconds(double seconds) => (int)Math.Clamp(seconds + testersOffset - moved, 0, int.MaxValue);
    }
}
