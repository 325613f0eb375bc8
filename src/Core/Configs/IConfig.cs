namespace Viruzurive.Core.Configs;

/// <summary>The configuration of one feature.</summary>
public interface IConfig
{
    /// <summary>The configuration's name; empty for all but those that share their type with others.</summary>
    string name { get; }

    /// <summary>Replaces the game's own values by newer ones from outside, if there are any.</summary>
    /// <param name="finishedCallback">Called in any case.</param>
    void SyncWithRemoveData(Action finishedCallback);
}
