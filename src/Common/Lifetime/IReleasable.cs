namespace Viruzurive.Common.Lifetime;

/// <summary>How every model, controller, view and service ends its life: it unsubscribes and frees what it holds.</summary>
public interface IReleasable
{
    void Release();
}
