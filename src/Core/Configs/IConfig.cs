namespace Viruzurive.Core.Configs;

/// <summary>The numbers of one feature.</summary>
public interface IConfig
{
    /// <summary>The configuration's name; empty for all but those that share their type with others.</summary>
    string name { get; }

    /// <summary>Lets newer values from outside take the place of the game's own.</summary>
    /// <param name="finishedCallback">Called in any case.</param>
    void SyncWithRemoveData(Action finishedCallback);
}
