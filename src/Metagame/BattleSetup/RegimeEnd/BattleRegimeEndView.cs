using System.Globalization;
using Viruzurive.PlayerView.Rewards;

namespace Viruzurive.Metagame.BattleSetup.RegimeEnd;

/// <summary>The window at the end of a run. It shows how far the player has come, and his rewards for that.</summary>
public interface IBattleRegimeEndView : IRewardsView
{
    event Action OnDisposed;

    void SetReachedLabel(string key);
    void SetLastCompletedLevel(int number);
    void SetBestResultLabelActive(bool active);
}

public sealed class BattleRegimeEndView : RewardsView, IBattleRegimeEndView
{
    public event Action? OnDisposed;

    public required LocalizedText reachedLabel { get; init; }
    public required Label levelNo { get; init; }
    public required SceneObject bestResultLabel { get; init; }

    public void SetReachedLabel(string key) => reachedLabel.key = key;

    public void SetLastCompletedLevel(int number) => levelNo.text = number.ToString(CultureInfo.InvariantCulture);

    public void SetBestResultLabelActive(bool active) => bestResultLabel.active = active;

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
