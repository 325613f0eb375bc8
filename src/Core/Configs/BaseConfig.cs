namespace Viruzurive.Core.Configs;

/// <param name="remoteConfigLoader">Loads newer values from outside; none for configurations that never take any.</param>
public abstract class BaseConfig(IRemoteConfigLoader? remoteConfigLoader) : ObjectUnderProfiler, IConfig
{
    public virtual string name => "";

    /// <summary>The key of the values from outside; without one there are none.</summary>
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
