namespace Viruzurive.Core.Configs;

/// <param name="remoteConfigLoader">None for those that never take values from outside.</param>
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
