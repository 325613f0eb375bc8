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

/// <param name="remoteConfigLoader">Loads newer values from outside; none for configurations that never take any.</param>
public abstract class BaseConfig(IRemoteConfigLoader? remoteConfigLoader = null) : ObjectUnderProfiler, IConfig
{
    public virtual string name => "";

    /// <summary>The name under which newer values are loaded from outside; empty for configurations that take none.</summary>
    public virtual string remoteName => "";

    public void SyncWithRemoveData(Action finishedCallback)
    {
        if (remoteName.Length == 0 || remoteConfigLoader is null)
        {
            finishedCallback();
            return;
        }
        remoteConfigLoader.LoadRemoteData(remoteName, json =>
        {
            if (json.Length > 0)
                UpdateConfigDataFrom(json);
            finishedCallback();
        });
    }

    public virtual void UpdateConfigDataFrom(string remoteData) { }
}
