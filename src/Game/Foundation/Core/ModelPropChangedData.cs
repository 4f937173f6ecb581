namespace Velkit;

/// <summary>An announced change that waits for its moment.</summary>
public sealed class ModelPropChangedData
{
    public ModelPropChangedData()
    {
    }

    public ModelPropChangedData(string propKey, object? changeValue, float delay)
    {
        this.propKey = propKey;
        this.changeValue = changeValue;
        this.delay = delay;
    }

    public string propKey = "";
    public object? changeValue;

    /// <summary>Scaled seconds still to wait.</summary>
    public float delay;
}
