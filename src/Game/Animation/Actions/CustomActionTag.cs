namespace Velkit.Actions;

/// <summary>Tags are free numbers that callers choose; only the one of untagged actions is fixed.</summary>
public enum CustomActionTag
{
    Invalid = -1,
}
