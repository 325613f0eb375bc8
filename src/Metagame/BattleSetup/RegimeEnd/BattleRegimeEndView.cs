using System.Globalization;

namespace Viruzurive.Metagame.BattleSetup.RegimeEnd;

public interface IBattleRegimeEndView
{
    event Action OnTakeRewards;
    event Action OnDisposed;

    void Open();
    void SetHeader(string key);
    void SetReachedLabel(string key);
    void SetLastCompletedLevel(int number);
    void SetBestResultLabelActive(bool active);
}

/// <summary>The window at the end of a run, which shows how far the player has come. Whoever closes it takes his rewards.</summary>
public sealed class BattleRegimeEndView : Widget, IBattleRegimeEndView
{
    public event Action? OnTakeRewards;
    public event Action? OnDisposed;

    public required LocalizedText header { get; init; }
    public required LocalizedText reachedLabel { get; init; }
    public required Label levelNo { get; init; }
    public required SceneObject bestResultLabel { get; init; }

    public void SetHeader(string key) => header.key = key;

    public void SetReachedLabel(string key) => reachedLabel.key = key;

    public void SetLastCompletedLevel(int number) => levelNo.text = number.ToString(CultureInfo.InvariantCulture);

    public void SetBestResultLabelActive(bool active) => bestResultLabel.active = active;

    /// <summary>Opens the window once it is free: the next run may have ended, too, while it still closes.</summary>
    public override void Open() => WhenFree(base.Open);

    public override void Close()
    {
        bool wasOpen = !isLeaving && state != State.Closed;
        base.Close();
        if (wasOpen)
            OnTakeRewards?.Invoke();
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        OnDisposed?.Invoke();
    }
}

public interface IBattleRegimeEndViewProvider
{
    void RequestViewInstance(Action<IBattleRegimeEndView?> response);
}

/// <summary>Loads the window for the end of a run, which the tower and all modes of the arena share.</summary>
public sealed class BattleRegimeEndViewProvider(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IBattleRegimeEndView>(location, servicesProvider, GameData.CityBuilder),
        IBattleRegimeEndViewProvider
{
    private IBattleRegimeEndView? view;

    public void RequestViewInstance(Action<IBattleRegimeEndView?> response)
    {
        if (view is not null)
            response(view);
        else
            LoadView(loaded => response(view = loaded));
    }
}
