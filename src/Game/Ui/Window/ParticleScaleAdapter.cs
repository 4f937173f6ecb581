namespace orvel.game;

/// <summary>Keeps an effect the same size on the screen, however much of the world the camera shows.</summary>
public sealed class ParticleScaleAdapter : Component
{
    /// <summary>Half the height of the view that the effects of a level are drawn for.</summary>
    private const float DesignViewSize = 9.589852f;

    public void ScaleTrailRenderers(float factor)
    {
        foreach (var trail in Object.GetComponentsInChildren<TrailRenderer>()) trail.Width *= factor;
    }

    protected override void OnFirstFrame()
    {
        var camera = Camera.Main;
        var factor = camera != null && GameManager.Instance.isLevelScene ? camera.Size / DesignViewSize : 1;
        if (camera?.GetComponent<CameraAdapter>() is { cameraScales: not 0 and var scales }) factor /= scales;
        Object.LocalScale = new(factor);
        ScaleTrailRenderers(factor);
    }
}
