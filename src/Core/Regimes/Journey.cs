using Viruzurive.Core.Lifetime;

namespace Viruzurive.Core.Regimes;

/// <summary>Remembers from where the player comes. After a fight the town shows what belongs to that fight, and makes no offers.</summary>
public sealed class Journey : ListeningObject
{
    public Journey(IGameStarter gameStarter) =>
        Listen(() => gameStarter.OnRegimeExited += Leave, () => gameStarter.OnRegimeExited -= Leave);

    /// <summary>The regime that the player has just left; <see cref="GameRegime.None"/> when the game has just started.</summary>
    public GameRegime from { get; private set; }

    /// <summary>Whether the player has fought since he was last in the town.</summary>
    public bool hasFought { get; private set; }

    private void Leave(GameRegime left)
    {
        from = left;
        hasFought = left == GameRegime.Battle || hasFought && left != GameRegime.CityBuilder;
    }
}
