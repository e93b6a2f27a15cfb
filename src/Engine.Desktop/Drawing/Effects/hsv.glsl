// Turns the hue by a share of the circle in x, and adds to saturation, value and opacity.
uniform vec4 _HSVAAdjust;

vec3 toHsv(vec3 c) {
  vec4 k = vec4(0.0, -1.0 / 3.0, 2.0 / 3.0, -1.0);
  vec4 p = mix(vec4(c.bg, k.wz), vec4(c.gb, k.xy), step(c.b, c.g));
  vec4 q = mix(vec4(p.xyw, c.r), vec4(c.r, p.yzx), step(p.x, c.r));
  float d = q.x - min(q.w, q.y);
  return vec3(abs(q.z + (q.w - q.y) / (6.0 * d + 1.0e-10)), d / (q.x + 1.0e-10), q.x);
}

vec3 toRgb(vec3 c) {
  vec3 p = abs(fract(c.xxx + vec3(1.0, 2.0 / 3.0, 1.0 / 3.0)) * 6.0 - 3.0);
  return c.z * mix(vec3(1.0), clamp(p - 1.0, 0.0, 1.0), c.y);
}

vec4 shade(vec2 uv, vec4 tint) {
  vec4 color = pixel(uv);
  vec3 plain = color.a > 0.0 ? color.rgb / color.a : vec3(0.0);
  vec3 hsv = toHsv(plain) + _HSVAAdjust.xyz;
  float alpha = clamp(color.a * (1.0 + _HSVAAdjust.w), 0.0, 1.0);
  return vec4(toRgb(vec3(hsv.x, clamp(hsv.yz, 0.0, 1.0))) * alpha, alpha) * tint;
}
