namespace Viruzurive.Game.Metagame.Heroes.Health;

/// <summary>Lets wounds heal.</summary>
public interface IHealingProcessor
{
    void Resume();
}
