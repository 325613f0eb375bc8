namespace Viruzurive.Game.Metagame.BattleSetup.Boosters;

/// <summary>Offers boosters between the confirmation of an attack and the battle.</summary>
public interface IBoostersController
{
    event Action<IBoostersPack> OnStartBattle;

    bool CanBeActivatedForProvince(int provinceId);
    void Activate();
}
