/*
 * Wraps the burning of due holes into one event with a clear end, which BurnMapAutoEvent runs as
 * an automatic event of the main screen.
 */
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.Metagame.Warmode.Fog;

public interface IBurnMapEvent
{
    event Action OnEventFinished;
    void Invoke();
}

/// <summary>Burns holes into the map's fog. The player can't touch the map meanwhile.</summary>
public sealed class BurnMapEvent(IHolesRepository holesRepository, IAudioPlayer audioPlayer, IInputBlocker inputBlocker)
    : ObjectUnderProfiler,
        IBurnMapEvent
{
    public event Action? OnEventFinished;

    public void Invoke()
    {
        if (!holesRepository.ShowHoles())
        {
            // With nothing to burn, the event ends within this call and input is never locked.
            OnEventFinished?.Invoke();
            return;
        }
        holesRepository.OnHoleAnimationsFinished += Finish;
        inputBlocker.LockInput();
        audioPlayer.PlaySound("open_map");
    }

    private void Finish()
    {
        // Detaching first keeps a later Invoke from adding a second handler. Input is unlocked
        // before the listeners run, so they may lock it anew.
        holesRepository.OnHoleAnimationsFinished -= Finish;
        inputBlocker.UnlockInput();
        OnEventFinished?.Invoke();
    }
}

public sealed class BurnMapAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IBurnMapEvent burnMapEvent)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent()
    {
        // Listening has to come before Invoke, which may finish at once.
        Listen(() => burnMapEvent.OnEventFinished += OnEventShown, () => burnMapEvent.OnEventFinished -= OnEventShown);
        burnMapEvent.Invoke();
    }
}
